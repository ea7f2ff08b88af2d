/*
 * Plays a track's clips through one mix layer on the bound object. CreatePlayer builds a Player
 * with the clips sorted by start; each Show then picks the clips that count at that time, moves
 * their players, sets their weights and plays the mix once. The arrays and the layer share one
 * index, so their order must stay the same.
 */
namespace Velmo.Engine;

/// <summary>
/// Moves an object by <see cref="Clip"/>s that blend where they overlap. Before the first, between two and after the last the nearest
/// picture stays, so that no gap lets the object fall back to rest.
/// </summary>
public sealed class AnimationTrack : TimelineTrack
{
    protected internal override TrackPlayer CreatePlayer(TimelineDirector director, SceneObject? target) => new Player(this, target);

    protected internal override object FindContent(AssetSet assets, TimelineClip clip, Clip? movement, IReadOnlyDictionary<string, string> words) =>
        base.FindContent(assets, clip, movement, words) ?? assets.Load<Clip>(clip.Name) ?? throw new FormatException("there is no such movement");

    private sealed class Player : TrackPlayer
    {
        private readonly ClipMix mix = new() { Clock = ClipClock.Manual };
        private readonly ClipLayer layer = new();
        private readonly TimelineClip[] clips;
        private readonly ClipPlayer[] players;
        private readonly bool[] isOn;

        public Player(AnimationTrack track, SceneObject? target)
        {
            // Show and WeightOf look at neighbours, so they need this order. Without a target
            // there are no clips to show.
            clips = target is null ? [] : [.. track.Clips.Where(static clip => clip.Content is Clip).OrderBy(static clip => clip.Start)];
            players = Array.ConvertAll(clips, clip => mix.CreatePlayer((Clip)clip.Content!));
            isOn = new bool[clips.Length];
            foreach (ClipPlayer player in players) layer.Add(player);
            mix.Layers.Add(layer);
            if (target is not null) mix.Bind(target);
        }

        protected internal override void Show(double time, bool hasJumped, List<Action> calls)
        {
            for (int i = 0; i < clips.Length; i++)
            {
                // Nearest is the last clip begun, or the first before any has. With clips from 0
                // to 2 and 5 to 8, time 3 keeps the first, held at its end.
                bool wasOn = isOn[i], isNearest = (i == 0 || clips[i].Start <= time) && (i == clips.Length - 1 || clips[i + 1].Start > time);
                isOn[i] = isNearest || clips[i].Contains(time);
                // A clip that has just ended passes once more, to reach its end and drop its
                // weight to 0.
                if (!isOn[i] && !wasOn) continue;

                ClipPlayer player = players[i];
                if (!wasOn) player.Time = clips[i].From;
                if (hasJumped) player.Time = clips[i].ContentTime(time);
                else player.PlayTo(clips[i].ContentTime(time));
                layer.SetWeight(i, isOn[i] ? WeightOf(i, time) : 0);
                // What is marked at its very end is due, though nothing of it is seen any more.
                if (!isOn[i]) player.Advance(0, calls);
            }

            layer.Presence = Math.Min(layer.Total, 1);
            mix.Play(calls);
        }

        private float WeightOf(int i, double time)
        {
            TimelineClip clip = clips[i];
            // Clips from 0 to 4 and 3.5 to 12 fade for at least the 0.5 seconds they share. A gap
            // gives a negative number, so the clip's own fade counts.
            double fadeIn = i == 0 ? clip.FadeIn : Math.Max(clip.FadeIn, clips[i - 1].End - clip.Start);
            double fadeOut = i == clips.Length - 1 ? clip.FadeOut : Math.Max(clip.FadeOut, clip.End - clips[i + 1].Start);
            return Share(time - clip.Start, fadeIn) * Share(clip.End - time, fadeOut);
        }

        private static float Share(double passed, double fade)
        {
            if (fade <= 0) return 1;
            double share = Math.Clamp(passed / fade, 0, 1);
            // Eases both ends, and opposite shares still add up to 1: 0.25 gives about 0.156, 0.75
            // about 0.844.
            return (float)(share * share * (3 - 2 * share));
        }
    }
}
