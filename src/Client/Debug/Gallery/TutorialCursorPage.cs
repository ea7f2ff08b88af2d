/*
 * Puts up one arrow and six balloons at once, so that they can be compared. At makes and places
 * each cursor, and the caller then gives it its shape: an arrow, a balloon with a direction and a
 * text, or a balloon for a NavigatinType.
 */
namespace Velmo;

/// <summary>All ways to point at something.</summary>
public sealed class TutorialCursorPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        At(-700, 60).SetupArrow(UIPartsTutorialCursor.ArrowDirection.Top, Vector2.Zero);
        At(-700, -260).SetupBalloon(UIPartsTutorialCursor.BalloonDirection.TopLeft, "Tap here to begin", Vector2.Zero);
        At(-250, -260).SetupBalloon(UIPartsTutorialCursor.BalloonDirection.BottomCenter, "All your songs", Vector2.Zero);
        At(0, 60).SetupBalloon(NavigatinType.live, Vector2.Zero);
        At(-200, -60).SetupBalloon(NavigatinType.mission, Vector2.Zero);
        At(600, 60).SetupBalloon(NavigatinType.story, Vector2.Zero);
        At(860, -220).SetupBalloon(NavigatinType.liveBonus, Vector2.Zero);
    }

    /// <summary>
    /// x and y are offsets from the cursor's anchor, so they may be negative.
    /// </summary>
    private static UIPartsTutorialCursor At(float x, float y)
    {
        UIPartsTutorialCursor cursor = TutorialUtility.CreateTutorialCursor(DisplayLayerType.Layer_UI, default);
        ((RectTransform)cursor.Transform).AnchoredPosition = new Vector2(x, y);
        return cursor;
    }
}
