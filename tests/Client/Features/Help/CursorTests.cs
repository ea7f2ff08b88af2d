/*
 * Checks the size and position of the tutorial cursor's balloon for five directions, with words
 * scaled to a known width.
 */
using static Velmo.UIPartsTutorialCursor;

namespace Velmo.Client.Tests;

public sealed class CursorTests : ClientTest
{
    [Theory]
    [InlineData(BalloonDirection.TopLeft, 44, 83)]
    [InlineData(BalloonDirection.TopCenter, 0, 83)]
    [InlineData(BalloonDirection.TopRight, -44, 83)]
    [InlineData(BalloonDirection.BottomLeft, 44, -82)]
    [InlineData(BalloonDirection.BottomRight, -44, -82)]
    public void A_balloon_is_as_wide_as_its_words_and_has_its_tip_at_the_point(BalloonDirection direction, float x, float y)
    {
        UIPartsTutorialCursor cursor = Templates.Create<UIPartsTutorialCursor>(Canvas.CreateRoot("root").SceneObject);
        Text words = cursor.GetComponentsInChildren<CustomText>(includeInactive: true).Single();
        words.Content = "Tap here";
        // Brings the words to a width of 200 whatever the font: at a preferred width of 400 the
        // size is halved.
        words.FontSize *= 200 / words.PreferredWidth;
        cursor.SetupBalloon(direction, "Tap here", Vector2.Zero);
        RectTransform body = (RectTransform)words.Transform.Parent!;
        // 200 for the words and 80 around them.
        Assert.Equal(280, body.Size.X, 2f);
        Assert.Equal(x, body.AnchoredPosition.X, 1f);
        Assert.Equal(y, body.AnchoredPosition.Y);
    }
}
