using System.Globalization;
using System.Text;
using Velmo.Content.Music;
using Velmo.Engine;

namespace Velmo.Content.Concerts;

/// <summary>
/// Leads light and crowd of a hall through a song: thousands sway, beat, clap and jump with its form, hold the colours of whoever sings, and are dark but
/// for a few in the hush. A page only says what is special tonight.
/// </summary>
internal sealed class HallWork(SongPage song, MoodBook moods, IReadOnlyList<Passage> passages, Singing singing, IReadOnlyList<int> dancers)
{
    /// <summary>Rows of the table of movements.</summary>
    private const int Clap = 2, Jump = 3, Sway = 6, Swing = 7, Cheer = 8, HoldUp = 9, Listen = 10;

    /// <summary>No light at all.</summary>
    private const int Dark = -1;

    private const float Fade = 0.5f, Sparks = 2.3f, Steam = 2.8f, Confetti = 4.5f;

    /// <summary>What can be special, as pages call it.</summary>
    public static IReadOnlyList<string> Wishes { get; } = ["confetti", "sparks", "steam", "jump", "clap", "sway", "dark", "rising", .. LightNames.Colors.Keys];

    /// <summary>Everybody knows how a fast song ends.</summary>
    private bool IsFast => passages.Max(static passage => passage.Section.Tempo) > 120;

    /// <param name="wishes">By passage.</param>
    public LivePerformanceData Write(string id, ILookup<PassageKind, string> wishes)
    {
        List<PerformanceEvent> events = [];
        foreach (Passage passage in passages)
        {
            HashSet<string> special = [.. wishes[passage.Kind]];
            if (passage is { Kind: PassageKind.Last } && IsFast) special.Add("jump");
            events.AddRange(LightsOf(passage).Concat(CrowdOf(passage, special)).Concat(EffectsOf(passage, special)));
        }

        return new LivePerformanceData
        {
            id = id, avatarEvents = All<AvatarEvent>(), penlightEvents = All<PenlightEvent>(), ambientLightEvents = All<AmbientLightEvent>(), effectEvents = All<EffectEvent>(),
            stageEvents = All<StageEvent>(), jumpEvents = All<JumpEvent>(), soundEffectEvents = [], fogEvents = [], extensionModelAnimationEvents = [],
        };

        T[] All<T>() => [.. events.OfType<T>()];
    }

    /// <summary>What lamps and screens of the stage do in each passage, as clips that go round with its bars.</summary>
    public IEnumerable<Clip> StageClips(byte[] stageTimeline)
    {
        // A clip is a line with its start and length, and below it what moves.
        string[] lines = [.. Encoding.UTF8.GetString(stageTimeline).Split('\n').SkipWhile(static line => !line.StartsWith("  ", StringComparison.Ordinal))];
        for (int i = 0, at = 0; i < passages.Count; i++)
        {
            float early = (float)passages[i].Start - float.Parse(lines[at].Split(' ', StringSplitOptions.RemoveEmptyEntries)[0], CultureInfo.InvariantCulture);
            string moves = string.Join('\n', lines[++at..].TakeWhile(static line => line.StartsWith("    ", StringComparison.Ordinal)));
            at += moves.Count(static letter => letter == '\n') + 1;
            Clip moved = ClipFile.Read(NameOf(i), Encoding.UTF8.GetBytes($"length 1\n{moves}")), clip = new(NameOf(i), (float)passages[i].Length, loops: true);
            // In videos a passage begins to fade in before its first bar.
            foreach (ClipTrack it in moved.Tracks) clip.Tracks.Add(it with { Curves = [.. it.Curves.Select(curve => curve is null ? null : Shift(curve, early))] });
            yield return clip;
        }
    }

    private string NameOf(int passage) => FormattableString.Invariant($"stage_song_{song.Id:0000}_{passage:00}");

    private static Curve Shift(Curve curve, float early) => new([.. curve.Keys.ToArray().Select(key => key with { Time = MathF.Max(0, key.Time - early) }).DistinctBy(static key => key.Time)]);

    private IEnumerable<PerformanceEvent> LightsOf(Passage passage)
    {
        Mood mood = moods.Of(passage.Kind);
        float fade = passage.IsChorus || passage == passages[0] ? 0 : Fade;
        yield return At(passage, new StageEvent { assetbundleName = NameOf(passages.ToList().IndexOf(passage)), loopBars = passage.Bars, fade = fade });
        yield return At(passage, new AmbientLightEvent { color = Color.Lerp(Color.White, mood.Color, 0.12f).ToVector4(), intensity = mood.Around, duration = fade });
        for (int i = 0; i < dancers.Count; i++)
        {
            yield return At(passage, new AmbientLightEvent
            {
                characterIndex = i, color = Color.Lerp(Color.White, mood.Color, 0.12f).ToVector4(), intensity = singing.Leads(i, passage) ? 1 : mood.People, duration = fade,
            });
        }
    }

    private IEnumerable<PerformanceEvent> CrowdOf(Passage passage, HashSet<string> special)
    {
        bool isSlow = passage.Section.Tempo < 90;
        // In fast songs one counts every second beat.
        float round = passage.Beats < passage.Bars * 4 ? 2 : 1;
        (int motion, float bars) = passage.Kind switch
        {
            _ when special.Contains("clap") => (Clap, round),
            _ when special.Contains("sway") => (Sway, round),
            _ when special.Contains("jump") => (Jump, round),
            PassageKind.Hush => (HoldUp, 2 * round),
            PassageKind.Contrast => isSlow ? (Listen, 2) : (Sway, 2 * round),
            PassageKind.Intro => isSlow ? (Listen, 2) : (Clap, round),
            PassageKind.Build => isSlow ? (Sway, 1) : (Clap, round),
            PassageKind.Break => (Cheer, round),
            _ => isSlow ? (Sway, 1) : (Swing, round),
        };
        yield return At(passage, new AvatarEvent { avatarMotionId = motion, loopBars = bars, offset = motion is Sway or Listen ? 0.12f : 0.04f });
        if (special.Contains("jump"))
        {
            yield return At(passage, new JumpEvent
            {
                maxHeight = 0.5f, powerMin = 1.2f, powerMax = 2.4f, gravity = 9.8f, duration = passage.Bars, cpuRandomTimeMin = 0.55f, cpuRandomTimeMax = 1.4f, autoJumpRandomness = 0.35f,
            });
        }

        foreach (PenlightEvent colour in ColoursOf(passage, special)) yield return At(passage, colour);
    }

    /// <summary>Most hold the colour of whoever leads, some that of a friend, and a few their own.</summary>
    private IEnumerable<PenlightEvent> ColoursOf(Passage passage, HashSet<string> special)
    {
        float lit = special.Contains("dark") ? 0.01f : special.Contains("rising") ? 1 : moods.Of(passage.Kind).Crowd;
        // Lights that rise come on one by one, as long as the passage lasts.
        float late = special.Contains("rising") ? (float)passage.Length * 0.9f : passage.IsChorus ? 0.15f : 1.6f;
        int[] leaders = [.. dancers.Where((_, place) => singing.Leads(place, passage)).DefaultIfEmpty(dancers.Count > 0 ? dancers[0] : 21)];
        int[] asked = [.. LightNames.Colors.Where(it => special.Contains(it.Key)).Select(static it => PenlightNames.Of(it.Value))];
        int[] colours = asked.Length > 0 ? asked : [.. (passage.IsChorus ? [leaders[0], leaders[^1]] : leaders.Take(1)).Select(PenlightNames.Of).Distinct()];
        float from = 0;
        for (int i = 0; i < colours.Length; i++)
        {
            // One colour, with a fifth in another.
            float to = lit * (i == colours.Length - 1 ? 0.96f : 0.8f);
            yield return new PenlightEvent { penlightColorId = colours[i], penlightRangeStart = from, penlightRangeEnd = to, offset = late };
            from = to;
        }

        if (lit < 1) yield return new PenlightEvent { penlightColorId = Dark, penlightRangeStart = lit, penlightRangeEnd = 1, offset = late };
    }

    private IEnumerable<EffectEvent> EffectsOf(Passage passage, HashSet<string> special)
    {
        (string Name, float Seconds, bool IsUsual)[] all =
        [
            ("steam", Steam, passage.Kind == PassageKind.Break && IsFast), ("sparks", Sparks, passage.IsChorus && IsFast), ("confetti", Confetti, passage.Kind is PassageKind.Last or PassageKind.End),
        ];
        foreach ((string name, float seconds, bool isUsual) in all)
            if (isUsual || special.Contains(name)) yield return At(passage, new EffectEvent { assetbundleName = name, duration = (float)(seconds / passage.Length * passage.Bars) });
    }

    private static T At<T>(Passage passage, T it) where T : PerformanceEvent
    {
        it.bar = passage.FirstBar;
        return it;
    }
}
