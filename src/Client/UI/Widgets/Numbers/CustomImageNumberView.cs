namespace Velmo.UI;

/// <summary>A number of pictures, one for each digit. The places before it show zeros in a colour of their own, or nothing.</summary>
public sealed class CustomImageNumberView : NumberViewBase
{
    private readonly List<CustomImage> numberImages = [];

    public Color Color { get; set; } = Color.White;

    public Color SurplusColor { get; set; } = Color.White.WithAlpha(0);

    public DigitNames NumberSprites { get; set; } = new("text_{0}_44wh");

    public override void Setup()
    {
        numberImages.Clear();
        this.SceneObject.GetComponentsInChildren(numberImages, includeInactive: true);
        UpdateNumber(0);
    }

    /// <summary>Digits for which there is no place are not shown.</summary>
    public override void UpdateNumber(int number)
    {
        int left = Math.Max(number, 0);
        for (int i = numberImages.Count - 1; i >= 0; i--)
        {
            bool isSurplus = left == 0 && i < numberImages.Count - 1;
            CustomImage image = numberImages[i];
            if (image.SpriteName != NumberSprites[left % 10]) image.SpriteName = NumberSprites[left % 10];
            image.Color = isSurplus ? SurplusColor : Color;
            image.SceneObject.SetActive(!isSurplus || SurplusColor.A > 0);
            left /= 10;
        }
    }
}
