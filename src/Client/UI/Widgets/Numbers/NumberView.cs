namespace Velmo.UI;

/// <summary>A number of sprites in the world, for the live. An icon may stand before it, and separators between its thousands.</summary>
public sealed class NumberView : Component
{
    private const int GroupLength = 3;

    /// <summary>The first one stands after the thousands.</summary>
    [Part] private readonly SpriteRenderer[]? separator = null;

    private readonly List<SpriteRenderer> numberSpriteRenderers = [];
    private Sprite[] digitSprites = [];
    private Color defaultColor = Color.White;
    private Color surplusColor = Color.White.WithAlpha(0);
    private float alpha = 1;
    private int digitCount;

    public enum Align
    {
        Right = 0,
        Left = 1,
    }

    /// <summary>To which side the number keeps.</summary>
    public Align Alignment { get; set; }

    /// <summary>From digit to digit, in units of the world.</summary>
    public float NumberSpacing { get; set; } = 0.34f;

    /// <summary>How much further apart two digits stand that have a separator between them.</summary>
    public float SeparatorSpacing { get; set; }

    public SpriteAtlas? Atlas { get; set; }

    public DigitNames NumberSprites { get; set; } = new("text_{0}_44wh");

    public Sprite? IconSprite { get; set; }

    /// <summary>Shows from the next number on.</summary>
    public Color Color { set => defaultColor = value; }

    private int IconCount => IconSprite is null ? 0 : 1;

    private int MaxDigitCount => numberSpriteRenderers.Count - IconCount;

    /// <summary>Where the digits begin.</summary>
    private int FirstDigit => Alignment == Align.Left ? IconCount : 0;

    public void Setup(string color, string surplusColor = "#ffffff00") => Setup(ColorUtility.Create(color), ColorUtility.Create(surplusColor));

    public void Setup(Color defaultColor, Color surplusColor)
    {
        (this.defaultColor, this.surplusColor, alpha, digitCount) = (defaultColor, surplusColor, 1, 0);
        digitSprites = [.. Enumerable.Range(0, 10).Select(digit => Atlas?.Find(NumberSprites[digit])!)];
        numberSpriteRenderers.Clear();
        SceneObject.GetComponentsInChildren(numberSpriteRenderers, includeInactive: true);
        if (separator is not null) numberSpriteRenderers.RemoveAll(separator.Contains);
        foreach (SpriteRenderer digit in numberSpriteRenderers) digit.Sprite = digitSprites[0];
        Arrange();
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

        digitCount = count;
        // The icon stands left of the number: first in a row that runs to the right, after the digits in one that runs to the left.
        for (int digit = 0; digit < count; digit++, left /= 10)
            numberSpriteRenderers[FirstDigit + (Alignment == Align.Left ? count - 1 - digit : digit)].Sprite = digitSprites[left % 10];
        if (IconSprite is not null) numberSpriteRenderers[Alignment == Align.Left ? 0 : count].Sprite = IconSprite;
        for (int i = count + IconCount; i < numberSpriteRenderers.Count; i++) numberSpriteRenderers[i].Sprite = digitSprites[0];
        if (separator is not null) Arrange();
        ApplyColors();
    }

    public void UpdateAlpha(float alpha)
    {
        this.alpha = Math.Clamp(alpha, 0, 1);
        ApplyColors();
    }

    private void Arrange()
    {
        for (int i = 0; i < numberSpriteRenderers.Count; i++) Place(numberSpriteRenderers[i], PlaceOf(i));
        for (int i = 0; i < (separator?.Length ?? 0); i++)
        {
            int right = (i + 1) * GroupLength - 1, before = Alignment == Align.Left ? FirstDigit + digitCount - 2 - right : right;
            Place(separator![i], (PlaceOf(before) + PlaceOf(before + 1)) / 2);
        }
    }

    private static void Place(SpriteRenderer part, float x) => part.Transform.LocalPosition = part.Transform.LocalPosition with { X = x };

    private float PlaceOf(int slot)
    {
        if (Alignment == Align.Right) return -(NumberSpacing * slot + SeparatorSpacing * (slot / GroupLength));
        // Here the number's length says where its thousands end.
        int last = Math.Max(digitCount - 1, 0), digit = Math.Clamp(slot - FirstDigit, 0, last);
        return NumberSpacing * slot + SeparatorSpacing * (last / GroupLength - (last - digit) / GroupLength);
    }

    private void ApplyColors()
    {
        int shownCount = digitCount == 0 ? 0 : digitCount + IconCount;
        for (int i = 0; i < numberSpriteRenderers.Count; i++) Paint(numberSpriteRenderers[i], i < shownCount);
        for (int i = 0; i < (separator?.Length ?? 0); i++) Paint(separator![i], (i + 1) * GroupLength < digitCount);
    }

    private void Paint(SpriteRenderer part, bool isShown)
    {
        Color color = isShown ? defaultColor : surplusColor;
        part.Color = color with { A = color.A * alpha };
    }
}
