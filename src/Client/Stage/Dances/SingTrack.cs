namespace Velmo;

/// <summary>
/// What somebody sings: one clip for each syllable, named after it. "-" holds the vowel before it, "n" hums. Where no clip is, the face smiles and
/// blinks, so everybody needs this track, singers or not.
/// </summary>
public sealed class SingTrack : TimelineTrack
{
    protected override TrackPlayer CreatePlayer(TimelineDirector director, SceneObject? target) => new Player(Dancer.Of(target), [.. Clips.OrderBy(static clip => clip.Start)]);

    private sealed class Player : TrackPlayer
    {
        /// <summary>Seconds: lips set out before a vowel, which stands on its note, and close after it.</summary>
        private const float Ahead = 0.09f, Closing = 0.14f;

        private readonly Dancer? dancer;
        private readonly (double Start, double End, MouthShape Vowel, float Closes)[] syllables;

        public Player(Dancer? dancer, TimelineClip[] clips)
        {
            this.dancer = dancer;
            syllables = new (double, double, MouthShape, float)[clips.Length];
            MouthShape vowel = MouthShape.Of("a");
            for (int i = 0; i < clips.Length; i++)
            {
                bool isHeld = clips[i].Name == "-";
                if (!isHeld) vowel = MouthShape.Of(clips[i].Name);
                syllables[i] = (clips[i].Start, clips[i].End, vowel, isHeld ? 0 : MouthShape.ClosingOf(clips[i].Name));
            }
        }

        protected override void Show(double time, bool hasJumped, List<Action> calls)
        {
            if (dancer.IsAlive()) dancer!.Face.Show(MouthAt(time), BlinkAt(time, dancer.Seat));
        }

        /// <summary>One blink every few seconds, each at a moment of its own.</summary>
        private static float BlinkAt(double time, int seat)
        {
            const double between = 3.1, length = 0.16;
            double turn = Math.Floor(time / between + seat * 0.37), chance = Math.Abs(Math.Sin(turn * 12.9898 + seat * 78.233)) % 1;
            double passed = time - (turn - seat * 0.37 + chance * 0.9) * between;
            return passed is > 0 and < length ? MathF.Sin((float)(passed / length) * MathF.PI) : 0;
        }

        private static float Smooth(double share) => Course.Smooth((float)share, 0, 1);

        private MouthShape MouthAt(double time)
        {
            int i = LastBefore(time + Ahead);
            if (i < 0) return default;
            (double start, double end, MouthShape vowel, float closes) = syllables[i];
            MouthShape before = i > 0 ? Leave(syllables[i - 1].Vowel, syllables[i - 1].End, time) : default;
            // A long note lives: it opens, then slowly gives way.
            float held = (float)(time - start);
            vowel = vowel with { Open = vowel.Open * (1 - 0.22f * Smooth(held / 1.5) + 0.05f * MathF.Sin(held * 9) * Smooth(held - 0.3)) };
            MouthShape mouth = MouthShape.Between(before, Leave(vowel, end, time), Smooth((time - start) / Ahead + 1));
            float lips = MathF.Max(0, 1 - MathF.Abs((float)(time - start + 0.045)) / 0.05f) * closes;
            return mouth with { Open = mouth.Open * (1 - lips) };
        }

        private static MouthShape Leave(in MouthShape vowel, double end, double time) => MouthShape.Between(vowel, default, Smooth((time - end + 0.04) / Closing));

        private int LastBefore(double time)
        {
            int low = 0, high = syllables.Length;
            while (low < high)
            {
                int middle = (low + high) / 2;
                if (syllables[middle].Start <= time) low = middle + 1;
                else high = middle;
            }

            return low - 1;
        }
    }
}
