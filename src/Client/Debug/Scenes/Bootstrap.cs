using System.Collections;

namespace Velmo;

/// <summary>Where developers start: plays a song, and lists the scenes and opens them. Escape comes back.</summary>
[Scene("Plays a song and lists the scenes; song=ID, difficulty=NAME, player=auto begins at once, background=mv before its show")]
public sealed class Bootstrap : SceneEntryPoint
{
    [Part] private readonly SceneObject content = null!;
    [Part] private readonly LivePanel live = null!;

    /// <summary>Begins a live at once, the first time.</summary>
    public int Song { get; set; }

    public string Difficulty { get; set; } = nameof(MusicDifficulty.easy);

    /// <summary>"auto" for the automatic player.</summary>
    public string Player { get; set; } = "";

    /// <summary>"mv" for the song's show, also on a machine that can hardly draw it.</summary>
    public MusicCategory Background { get; set; } = MusicCategory.image;

    protected override void OnFirstFrame()
    {
        Color[] colors = [.. ((string[])["#66DD11", "#33BBEE", "#FFAA00", "#EE4466", "#BB33EE"]).Select(Color.Parse)];
        int count = 0;
        foreach ((string name, string about) in new SceneCatalog(typeof(Bootstrap).Assembly).List)
            if (name != nameof(Bootstrap)) Templates.Create<BootstrapRow>(content).Show(name, about, colors[count++ % colors.Length]);

        // A live that ended here has asked for the menus, which never came.
        SceneManager.Instance.CurrentScene = SceneManager.Scene.Title;
        Templates.Create("LiveOutUI"); // For dialogs. Calls of a server close it, not the list.
        StartRoutine(OpenPanel());
    }

    private IEnumerator OpenPanel()
    {
        yield return DemoContent.SignIn();
        live.Show(LiveVisit.Last ?? new LiveChoice(Math.Max(1, Song), Difficulty, Player == "auto" || LiveDebugSettings.AutoMode, Background: Background));
        if (Song > 0 && LiveVisit.Last is null) live.Play();
    }
}
