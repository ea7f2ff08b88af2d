namespace Velmo.Client.Tests;

public class GalleryTests : GalleryTest
{
    /// <summary>An object too many in each round would show at once, since all numbers must be the same.</summary>
    [Fact]
    public void Pages_and_dialogs_leave_nothing_behind()
    {
        TurnAllPages(rounds: 2);
        OpenDialogs(2);
        (int, int, int) alive = CountAll();
        TurnAllPages(rounds: 8);
        OpenDialogs(1000);
        Assert.Equal(alive, CountAll());
    }

    [Fact]
    public void Every_widget_dialog_and_screen_is_shown()
    {
        HashSet<Type> shown = [];
        foreach (string page in GalleryPages.FindAll())
        {
            GalleryPages.Show(page);
            for (int i = 0; i < 6; i++)
            {
                Step(20);
                foreach (SceneObject root in Game.Scenes.Roots) shown.UnionWith(root.GetComponentsInChildren<Component>(includeInactive: true).Select(it => it.GetType()));
            }
        }

        IEnumerable<Type> all = typeof(Gallery).Assembly.GetTypes().Where(static type => type is { IsAbstract: false, IsNested: false } && IsPartOfTheInterface(type));
        Assert.Empty(all.Where(type => !shown.Any(type.IsAssignableFrom)).Select(static type => type.Name));
    }

    private static bool IsPartOfTheInterface(Type type) =>
        type.IsSubclassOf(typeof(ScreenLayer)) || type.IsSubclassOf(typeof(DialogBase)) || (type.Namespace == "Velmo.UI" && type.IsSubclassOf(typeof(Component)));

    private void TurnAllPages(int rounds)
    {
        for (int i = 0; i < rounds; i++)
        {
            foreach (string page in GalleryPages.FindAll())
            {
                GalleryPages.Show(page);
                Step(20);
            }
        }

        Step(300);
    }

    private void OpenDialogs(int count)
    {
        for (int i = 0; i < count; i++)
        {
            ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>()!.Close();
            Step(1, 0.13);
        }

        Step(60);
    }

    private (int Objects, int Routines, int Motions) CountAll() => (Game.Scenes.Roots.Sum(Count), Game.Routines.Count, Game.Motions.Count);

    private static int Count(SceneObject at) => 1 + at.Children.Sum(Count);
}
