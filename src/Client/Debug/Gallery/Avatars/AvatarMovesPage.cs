namespace Velmo;

/// <summary>A place has been chosen, and a movement for it.</summary>
public sealed class AvatarMovesPage() : AvatarDrawerPage(MenuScreenType.VirtualLiveSetting, tab: 3, kind: 0, thing: 5)
{
    protected override void Touch(SceneObject screen)
    {
        screen.GetComponentsInChildren<AvatarMotionCell>().ElementAt(1).Click();
        base.Touch(screen);
    }
}
