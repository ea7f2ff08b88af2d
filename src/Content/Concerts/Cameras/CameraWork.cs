namespace Velmo.Content.Concerts;

/// <summary>
/// Films a song: cuts where phrases begin, to whoever sings, with one slow move for each shot. A second camera stays on the singer for the
/// screens of the stage.
/// </summary>
internal sealed class CameraWork(ShowPage page, IReadOnlyList<Passage> passages, Standing standing, Singing singing)
{
    private const double KeyDistance = 0.8;

    /// <summary>Whom a chorus shows one after the other, by place.</summary>
    private static readonly int[] Seen = [0, 1, 0, 2, 3, 0, 4, 1];

    public IEnumerable<TakenShot> Shots()
    {
        int number = 0;
        TakenShot? last = null;
        foreach (Passage passage in passages)
        {
            string[] names = page.Cameras.GetValueOrDefault(passage.Kind) ?? ShotBook.Usual[passage.Kind];
            double[] cuts = [.. CutsIn(passage, names.Length == 1 && ShotBook.Shots[names[0]].IsStill), passage.End];
            for (int i = 0; i + 1 < cuts.Length; i++, number++)
            {
                int person = PersonFor(passage, cuts[i], i);
                int first = i + passage.Turn * 2;
                // Whoever dances before the singer sends the camera to the other side, or to the next shot of the list. So does a cut to the same frame.
                TakenShot[] choice =
                [
                    .. Enumerable.Range(first, names.Length).SelectMany(turn => Take(ShotBook.Shots[names[turn % names.Length]], cuts[i], cuts[i + 1], person, number)),
                ];
                yield return last = choice.FirstOrDefault(shot => shot.IsFree && !shot.Repeats(last)) ?? choice.FirstOrDefault(static shot => shot.IsFree) ?? choice[0];
            }
        }
    }

    public byte[] Write(double length)
    {
        TakenShot[] shots = [.. Shots()];
        foreach (TakenShot shot in shots) ShotCheck.Check(shot);
        var text = new TimelineText(length);
        text.Track("animation", "MainCamera");
        foreach (TakenShot shot in shots) Write(text, shot);
        text.Track("animation", "SubCamera");
        foreach (TakenShot shot in shots) WriteScreen(text, shot);
        return text.ToBytes();
    }

    /// <summary>As many bars for each shot as come nearest to the length that the passage wants.</summary>
    private IEnumerable<double> CutsIn(Passage passage, bool isOne)
    {
        double wanted = passage.Kind switch
        {
            PassageKind.Chorus or PassageKind.Last => 3.7,
            PassageKind.Hush or PassageKind.Contrast or PassageKind.End => 7.5,
            _ => 5.2,
        };
        double bar = (passage.Section.EndTime - passage.Section.Time) / passage.Section.Bars;
        int bars = isOne ? passage.Bars : ((int[])[1, 2, 4]).MinBy(count => Math.Abs(Math.Log(count * bar / wanted)));
        yield return passage.Start;
        double first = passage.Section.Time + (passage.FirstBar - passage.Section.FirstBar) * bar;
        for (int i = bars; i < passage.Bars; i += bars) yield return singing.PhraseAt(first + i * bar, bar / 4);
    }

    /// <summary>In choruses, where all sing, everybody is seen.</summary>
    private int PersonFor(Passage passage, double time, int shot) =>
        (passage.IsChorus ? Seen[(shot + passage.Turn) % Seen.Length] : singing.LeaderAt(time)) % standing.People;

    /// <summary>Both ways to take it, the better one first: people at the sides look into the picture; for the one in the middle sides take turns.</summary>
    private IEnumerable<TakenShot> Take(Shot shot, double from, double to, int person, int number)
    {
        float x = standing.FaceAt(person, from).X;
        bool isMirrored = shot.IsOfAll || MathF.Abs(x) < 0.3f ? number % 2 == 1 : x < 0;
        TakenShot taken = new(shot, from, to, person, isMirrored, standing, number), other = taken with { IsMirrored = !isMirrored };
        return shot.IsOfAll && !shot.IsFromBehind ? [taken.WithAll(), other.WithAll()] : [taken, other];
    }

    private static void Write(TimelineText text, TakenShot shot)
    {
        Keys[] keys = [.. Enumerable.Range(0, 8).Select(static _ => new Keys())];
        int count = shot.Shot.IsStill ? 1 : Math.Max(2, (int)Math.Round((shot.To - shot.From) / KeyDistance) + 1);
        for (int i = 0; i < count; i++)
        {
            // Whoever stays shows where people stand when they have arrived.
            double time = shot.From + (shot.To - shot.From) * (count > 1 ? i / (count - 1.0) : 0.5);
            Sight sight = shot.At(time);
            float[] values = [sight.Eye.X, sight.Eye.Y, sight.Eye.Z, sight.Turn.X, sight.Turn.Y, sight.Turn.Z, sight.Lens / 100, shot.FocusAt(time)];
            for (int k = 0; k < keys.Length; k++) keys[k].With(time, values[k]);
        }

        text.Clip(shot.From, shot.To - shot.From, shot.Shot.Name);
        text.Move("CameraAdjustment.Follows", new Keys().Hold(shot.From, shot.Shot.IsOfAll ? -1 : shot.Person));
        text.Move("Camera/Transform.LocalPosition", keys[0], keys[1], keys[2]);
        text.Move("Camera/Transform.LocalEulerAngles", keys[3], keys[4], keys[5]);
        text.Move("Camera/parameterTransform/Transform.LocalPosition", null, null, keys[6]);
        text.Move("Camera/parameterTransform/Transform.LocalScale", keys[7]);
        text.Move("Camera/PostEffect.FocalRegion", new Keys().With(shot.From, shot.Shot.IsFromBehind ? 9 : shot.Shot.IsOfAll ? 4 : 1.6f));
    }

    /// <summary>The singer's face, a little from below the eyes, as on any large screen.</summary>
    private void WriteScreen(TimelineText text, TakenShot shot)
    {
        text.Clip(shot.From, shot.To - shot.From, "singer");
        text.Move("CameraAdjustment.Follows", new Keys().Hold(shot.From, shot.Person));
        Keys[] places = [new(), new(), new()], turns = [new(), new()];
        foreach (double time in (ReadOnlySpan<double>)[shot.From, shot.To])
        {
            Vector3 face = standing.FaceAt(shot.Person, time);
            Sight sight = Sight.On(face + new Vector3(time == shot.From ? 0.5f : 0.3f, -0.02f, 2.1f), face, new(0.5f, 0.42f), 26, 0);
            for (int k = 0; k < 3; k++) places[k].With(time, sight.Eye[k]);
            for (int k = 0; k < 2; k++) turns[k].With(time, sight.Turn[k]);
        }

        text.Move("Camera/Transform.LocalPosition", places[0], places[1], places[2]);
        text.Move("Camera/Transform.LocalEulerAngles", turns[0], turns[1]);
    }
}
