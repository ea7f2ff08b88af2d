using System.Reflection;
using Velmo.Content.Shows;

namespace Velmo.Client.Tests;

/// <summary>Every sound that code can ask for, as a moment of silence.</summary>
public static class SilentSounds
{
    private static readonly byte[] Known =
        Write(typeof(SoundDefine).GetFields(BindingFlags.Public | BindingFlags.Static).Select(field => (string)field.GetValue(null)!));

    public static void Load(params string[] more)
    {
        SoundManager.Instance.Load("silence", Known);
        if (more.Length > 0) SoundManager.Instance.Load("more silence", Write(more));
    }

    /// <summary>What the content's builder ships.</summary>
    public static void ShipAll()
    {
        Ship("TitleCall.acb", [.. UnitNames.All.Select(static unit => $"system_title_{unit}_01")]);
        Ship("BGM_TITLE.acb", "BGM_TITLE");
        Ship("BGM_LIVE_LOADING.acb", "BGM_LIVE_LOADING");
        Ship("SE_TIMING_CHECK.acb", "SE_TIMING_CHECK");
        Ship("SE_GACHA.acb", [.. GachaSounds.All.Keys, .. CardSounds.OfDraws.Keys]);
        Ship("SE_LESSON.acb", [.. CardSounds.OfTraining.Keys]);
    }

    /// <summary>Puts a sheet among the files that are shipped with the program, unless a real one is there.</summary>
    private static void Ship(string file, params string[] names)
    {
        string path = Path.Join(Folders.Package, "Resources", file);
        if (!File.Exists(path)) FileStore.Write(path, Write(names));
    }

    public static byte[] Write(IEnumerable<string> names, double seconds = 0.01)
    {
        var writer = new CueSheetWriter();
        foreach (string name in names.Distinct()) writer.Add(new CueSource(name, new float[(int)(seconds * 48_000)], 1) { Encoding = CueEncoding.Pcm });
        return writer.ToArray();
    }
}
