/*
 * Puts up the town, the belt and the character at boot. Start looks at the previous screen, exit
 * at the next. If that is the live top, the belt content's tween plays, forward or back; otherwise
 * the right content slides.
 */
namespace Velmo;

/// <summary>A screen to which the belt leads on from the live top, and back. From anywhere else its content comes in as a panel does.</summary>
public abstract class ScreenLayerOnBeltBase : ScreenLayer
{
    [Part] private readonly RectTransform rightContentRoot = null!;
    [Part] private readonly TweenPosition beltContentInTween = null!;

    private static ScreenManager Manager => ScreenManager.Instance;

    public static bool IsOnBelt(MenuScreenType screen) => screen is MenuScreenType.MultiRoomSelect or MenuScreenType.VirtualLiveSelect;

    protected override void OnBoot()
    {
        Manager.ShowTown(isBackdrop: true);
        Manager.AddScreen(MenuScreenType.BeltBackground);
        Manager.AddScreen(MenuScreenType.Model2DCharacter);
        ScreenBootDone();
    }

    protected override void OnScreenStart()
    {
        if (Manager.GetPrevUIScreenType() == MenuScreenType.LiveTop)
        {
            // No slide runs on this path, so the root is put in its place directly.
            rightContentRoot.AnchoredPosition = Vector2.Zero;
            beltContentInTween.Play(TweenBase.PlayDirection.Forward);
            return;
        }

        beltContentInTween.ToTween(1);
        SlideIn(rightContentRoot);
    }

    protected override void OnExitStart()
    {
        if (Manager.GetNextUIScreenType() == MenuScreenType.LiveTop)
        {
            beltContentInTween.Play(TweenBase.PlayDirection.Back);
            return;
        }

        SlideOut(rightContentRoot);
        // Not reached on the way to the live top, so the belt stays up for it.
        Manager.RemoveScreen(MenuScreenType.BeltBackground);
    }
}
