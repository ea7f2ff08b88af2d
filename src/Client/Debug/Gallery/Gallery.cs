using System.Collections;

namespace Velmo;

/// <summary>
/// Shows every widget, dialog and screen in all of its states. The arrow keys turn the pages. Pages of menus are seen by a player whom the
/// server has signed in.
/// </summary>
[Scene("Every widget, dialog and screen; page=NAME chooses one, player=new or far who sees it")]
public sealed class Gallery : SceneEntryPoint
{
    private int errorsBefore;

    /// <summary>The name of the page that is shown.</summary>
    public string Page { get; set; } = "";

    /// <summary>The page by which the player has begun.</summary>
    public string Player { get; set; } = "far";

    /// <inheritdoc cref="TownPage.Hour"/>
    public float Hour { get => TownPage.Hour; set => TownPage.Hour = value; }

    /// <inheritdoc cref="PartyPage.Players"/>
    public int Players { get => PartyPage.Players; set => PartyPage.Players = value; }

    /// <inheritdoc cref="PartyPage.AreRude"/>
    public bool AreRude { get => PartyPage.AreRude; set => PartyPage.AreRude = value; }

    /// <summary>For a routine: signs a player in, who then has all tables and bundles, unless somebody is there.</summary>
    public static IEnumerator Enter(string player)
    {
        if (UserDataManager.Instance.information is not null) yield break;
        GalleryPages.ShowGround();
        yield return DemoContent.SignIn(player);
        yield return DemoContent.Fetch(asks: false);
    }

    protected override void OnFirstFrame()
    {
        SceneObject.AddComponent<Model2DManager>().Initialize();
        SoundManager.Instance.LoadSoundBundle("sound/menu/menu_common");
        StartRoutine(Open(Page.Length > 0 ? Page : GalleryPages.FindAll()[0]));
    }

    protected override void OnUpdate()
    {
        // Whoever waits for a picture gets to see what has failed.
        if (Log.Errors > errorsBefore) GameLoop.Current.IsPreparing = false;
        if (GameLoop.Current.IsPreparing) return;
        if (Input.WentDown(Key.Right)) Turn(1);
        if (Input.WentDown(Key.Left)) Turn(-1);
    }

    private void Turn(int by)
    {
        string[] all = GalleryPages.FindAll();
        int at = Array.FindIndex(all, it => it.Equals(Page, StringComparison.OrdinalIgnoreCase));
        StartRoutine(Open(all[(at + by + all.Length) % all.Length]));
    }

    private IEnumerator Open(string page)
    {
        GameLoop.Current.IsPreparing = true;
        errorsBefore = Log.Errors;
        if (GalleryPages.NeedsPlayer(page)) yield return Enter(Player);
        GalleryPage shown = GalleryPages.Show(page);
        Page = page;
        while (shown.IsAlive() && !shown.IsReady) yield return null;
        GameLoop.Current.IsPreparing = false;
    }
}
