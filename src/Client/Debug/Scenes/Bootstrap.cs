using Velmo.Engine;

namespace Velmo;

/// <summary>Where developers start: lists the scenes and opens them, and plays a song at once. Escape comes back.</summary>
[Scene("Lists the scenes; song=ID, difficulty=NAME, player=auto plays a song")]
public sealed class Bootstrap : Component
{
    private static bool hasBegun;

    [Part] private readonly SceneObject content = null!;
    [Part] private readonly LivePanel live = null!;

    /// <summary>Begins a live at once, the first time.</summary>
    public int Song { get; set; }

    public string Difficulty { get; set; } = nameof(MusicDifficulty.easy);

    /// <summary>"auto" for the automatic player.</summary>
    public string Player { get; set; } = "";

    protected override void OnFirstFrame()
    {
        Color[] colors = [.. ((string[])["#66DD11", "#33BBEE", "#FFAA00", "#EE4466", "#BB33EE"]).Select(Color.Parse)];
        int count = 0;
        foreach ((string name, string about) in new SceneCatalog(typeof(Bootstrap).Assembly).List)
            if (name != nameof(Bootstrap)) Templates.Create<BootstrapRow>(content).Show(name, about, colors[count++ % colors.Length]);

        live.Choose(Song, Difficulty, Player == "auto");
        if (Song > 0 && !hasBegun) live.Play();
        hasBegun = true;
    }
}
