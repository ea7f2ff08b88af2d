namespace Velmo.Content.Music;

/// <summary>What is heard in stories, whichever it is.</summary>
internal static class StorySounds
{
    public static readonly SoundTable Common = new()
    {
        ["SE_STORY_CLOCK"] = () => GameSound.Mono(Chime.Ring("D4 D4", 0.9, 0, 0.5)),
        ["SE_STORY_KNOCK"] = () => GameSound.Mono([.. Chime.Tick(190, 120, 0.05), .. new float[4000], .. Chime.Tick(200, 120, 0.05), .. new float[4000], .. Chime.Tick(180, 110, 0.06)]),
        ["SE_STORY_SCISSORS"] = () => GameSound.Mono([.. Chime.Tick(4200, 3600, 0.02), .. new float[1800], .. Chime.Tick(3100, 2500, 0.03)]),
        ["SE_STORY_LETTER"] = () => GameSound.Mono(Chime.Sweep(2600, 900, 0.22, -9)),
    };
}
