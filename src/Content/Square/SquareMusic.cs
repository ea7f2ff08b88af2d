/*
 * Makes the looping music of the square from an embedded song text. Recipe packs it as a cue for
 * the game's menu music bundle, and Exhibit writes the same sound as a WAV file.
 */
using Velmo.Content.Music;
using Velmo.Engine;

namespace Velmo.Content.Square;

/// <summary>What is played on the square while people wait.</summary>
internal static class SquareMusic
{
    private const string Name = "BGM_VIRTUAL_LIVE_LOBBY";

    public static Recipe Recipe { get; } = new()
    {
        Name = $"loop {Name}",
        Effort = 12,
        Make = static output =>
        {
            var sheet = new CueSheetWriter();
            sheet.Add((GameSound.Stereo(Play()) with { Loops = true }).ToCue(Name));
            output.Add(AssetBundleNames.GetMenuBGMName("virtual_live_lobby"), $"{Name}.cues", sheet.ToArray());
        },
    };

    public static Exhibit Exhibit { get; } = new($"loops/{Name}", static path => SoundFile.Write($"{path}.wav", Play()));

    private static string Text => EmbeddedText.Read($"square/{Name}.txt");

    /// <summary>
    /// Reads and renders the song anew at each call; nothing is kept between Recipe and Exhibit.
    /// </summary>
    private static StereoSound Play() => LoopMaker.Make(SongReader.Read(Name, Text));
}
