/*
 * Plays a served game and walks through the gallery, once to see that the interface types turn up
 * and once to see that nothing piles up. Both tests use TurnAllPages, which shows each page, waits
 * for it and gathers its errors. The first passes a callback that notes the component types alive;
 * the second compares lists of living things between rounds.
 */
namespace Velmo.Client.Tests;

/// <summary>Opens every page of the gallery without drawing it: ./test pictures does that.</summary>
[Trait(SharedTests.Lasts, "long")]
public class GalleryTests : ServedTest
{
    [Fact]
    public void Every_widget_dialog_and_screen_is_shown()
    {
        using PlayedGame game = Open("LiveTop");
        HashSet<Type> shown = [];
        TurnAllPages(game, () => shown.UnionWith(game.FindAll<Component>(includeInactive: true).Select(static it => it.GetType())));
        IEnumerable<Type> all = typeof(Gallery).Assembly.GetTypes().Where(static type => type is { IsAbstract: false, IsNested: false } && IsPartOfTheInterface(type));
        // A type counts as shown when it or a type derived from it was seen, so a widget used just
        // through its subclasses passes.
        Assert.Empty(all.Where(type => !shown.Any(type.IsAssignableFrom)).Select(static type => type.Name));
    }

    /// <summary>A service may be born late, once. An object too many in each round never comes to rest.</summary>
    [Fact]
    public void Pages_and_dialogs_leave_nothing_behind()
    {
        using PlayedGame game = Open("LiveTop");
        string[] before, after = [];
        int rounds = 0;
        // The first round is compared with an empty list, so normally at least two are played. It
        // ends when two rounds in a row match, or after the fourth.
        do
        {
            TurnAllPages(game);
            // Few dialogs first and then 1000 per round, so that even one small object left by
            // each dialog stands out.
            OpenDialogs(game, rounds == 0 ? 2 : 1000);
            (before, after) = (after, AliveThings.ByName(game));
        }
        while (++rounds < 4 && !before.SequenceEqual(after));
        // Both differences are joined, so a failure names what came as well as what went.
        Assert.Equal([], before.Except(after).Concat(after.Except(before)));
    }

    /// <summary>
    /// Screens and dialogs count in whatever namespace they live, other components just in
    /// Velmo.UI. IsSubclassOf leaves out the base types themselves.
    /// </summary>
    private static bool IsPartOfTheInterface(Type type) =>
        type.IsSubclassOf(typeof(ScreenLayer)) || type.IsSubclassOf(typeof(DialogBase)) || (type.Namespace == "Velmo.UI" && type.IsSubclassOf(typeof(Component)));

    private static void TurnAllPages(PlayedGame game, Action? look = null)
    {
        var errors = new List<string>();
        foreach (string page in GalleryPages.FindAll())
        {
            GalleryPage opened = GalleryPages.Show(page);
            game.Until(() => opened.IsReady);
            // Looks six times, 20 steps apart, to catch things that are visible for a part of the
            // time.
            for (int i = 0; i < 6; i++)
            {
                game.Step(20);
                look?.Invoke();
            }

            // Loading must end before the errors are taken, or a late one would be blamed on the
            // next page.
            game.Until(static () => !AssetManager.Instance.IsActive);
            errors.AddRange(game.TakeErrors().Select(error => $"{page}: {error}"));
        }

        game.Step(300);
        // Asserted after the last page, so one run lists the errors of the whole gallery.
        Assert.True(errors.Count == 0, string.Join('\n', errors));
    }

    private static void OpenDialogs(PlayedGame game, int count)
    {
        for (int i = 0; i < count; i++)
        {
            ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>()!.Close();
            game.Step(1, 0.13);
        }

        game.Step(60);
    }
}
