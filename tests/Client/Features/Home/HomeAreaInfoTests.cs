namespace Velmo.Client.Tests;

public sealed class HomeAreaInfoTests : WidgetTest
{
    /// <summary>In a place of 100. Its copy sets out 6.125 s after it; at 7 s the name has gone, and the copy has come 50 far.</summary>
    [Theory]
    [InlineData(300, -300, 50, true)]
    [InlineData(99, 0, 0, false)]
    public void A_name_that_is_too_long_runs_and_a_copy_follows(float width, float name, float copy, bool isCopySeen)
    {
        Templates.Create<ScreenManager>();
        HomeAreaInfo info = Make<HomeAreaInfo>();
        info.SetAreaName("Lamp Row");
        CustomText[] texts = [.. info.GetComponentsInChildren<CustomText>(includeInactive: true).Take(2)];
        foreach (CustomText text in texts)
        {
            text.GetComponent<SizeFitter>()!.FitsWidth = false;
            text.RectTransform.Size = new Vector2(width, 64);
        }

        ((RectTransform)texts[0].Transform.Parent!).Size = new Vector2(100, 64);
        info.SetMarquee();
        Step(7 * 60 + 1);
        Assert.Equal(name, Math.Min(0, texts[0].RectTransform.AnchoredPosition.X), 2f);
        Assert.Equal(copy, texts[1].RectTransform.AnchoredPosition.X, 2f);
        Assert.Equal(isCopySeen, texts[1].SceneObject.ActiveSelf);
    }
}
