using Kt;
using Velmo.Engine;

namespace Velmo.UI;

/// <summary>A number of sprites in the world, for the live. An icon may stand before it.</summary>
public sealed class NumberView : Component
{
    private readonly List<SpriteRenderer> numberSpriteRenderers = [];
    private Sprite[] digitSprites = [];
    private Color defaultColor = Color.White;
    private Color surplusColor = Color.White.WithAlpha(0);
    private float alpha = 1;
    private int shownCount;

    public enum Align
    {
        Right = 0,
        Left = 1,
    }

    /// <summary>To which side the number keeps.</summary>
    public Align Alignment { get; set; }

    /// <summary>From digit to digit, in units of the world.</summary>
    public float NumberSpacing { get; set; } = 0.34f;

    public SpriteAtlas? Atlas { get; set; }

    public DigitNames NumberSprites { get; set; } = new("text_{0}_44wh");

    public Sprite? IconSprite { get; set; }

    private int MaxDigitCount => numberSpriteRenderers.Count - (IconSprite is null ? 0 : 1);

    public void Setup(string color, string surplusColor = "#ffffff00") => Setup(ColorUtility.Create(color), ColorUtility.Create(surplusColor));

    public void Setup(Color defaultColor, Color surplusColor)
    {
        (this.defaultColor, this.surplusColor, alpha, shownCount) = (defaultColor, surplusColor, 1, 0);
        digitSprites = [.. Enumerable.Range(0, 10).Select(digit => Atlas?.Find(NumberSprites[digit])!)];
        numberSpriteRenderers.Clear();
        SceneObject.GetComponentsInChildren(numberSpriteRenderers, includeInactive: true);
        float step = Alignment == Align.Left ? NumberSpacing : -NumberSpacing;
        for (int i = 0; i < numberSpriteRenderers.Count; i++)
        {
            Transform place = numberSpriteRenderers[i].Transform;
            place.LocalPosition = place.LocalPosition with { X = step * i };
            numberSpriteRenderers[i].Sprite = digitSprites[0];
        }

        ApplyColors();
    }

    public void UpdateNumber(int number)
    {
        int left = Math.Max(number, 0), count = 1;
        for (int rest = left / 10; rest > 0; rest /= 10) count++;
        if (count > MaxDigitCount)
        {
            LogUtility.LogError("Not enough digits. Need to Add some SpriteRenderer.");
            count = MaxDigitCount;
        }

        // The icon stands left of the number: first in a row that runs to the right, after the digits in one that runs to the left.
        int icon = IconSprite is null ? -1 : Alignment == Align.Left ? 0 : count;
        int first = icon == 0 ? 1 : 0;
        for (int digit = 0; digit < count; digit++, left /= 10)
            numberSpriteRenderers[first + (Alignment == Align.Left ? count - 1 - digit : digit)].Sprite = digitSprites[left % 10];
        if (icon >= 0) numberSpriteRenderers[icon].Sprite = IconSprite;
        shownCount = count + (icon >= 0 ? 1 : 0);
        for (int i = shownCount; i < numberSpriteRenderers.Count; i++) numberSpriteRenderers[i].Sprite = digitSprites[0];
        ApplyColors();
    }

    public void UpdateAlpha(float alpha)
    {
        this.alpha = Math.Clamp(alpha, 0, 1);
        ApplyColors();
    }

    private void ApplyColors()
    {
        for (int i = 0; i < numberSpriteRenderers.Count; i++)
        {
            Color color = i < shownCount ? defaultColor : surplusColor;
            numberSpriteRenderers[i].Color = color with { A = color.A * alpha };
        }
    }
}
