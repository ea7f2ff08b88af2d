using System.Globalization;

namespace Velmo.UI;

public enum RankUpColorType
{
    NAVY = 0,
    PINK = 1,
}

/// <summary>A rank from 0 to 999, in digits of the atlas. What lies beyond shows as the nearest of them.</summary>
public sealed class UIPartsRankNumber : Component
{
    [Part] private readonly CustomImage number1 = null!;
    [Part] private readonly CustomImage number2 = null!;
    [Part] private readonly CustomImage number3 = null!;

    /// <summary>The scale of the digits.</summary>
    public float NumberSize { get; set; } = 1;

    /// <param name="size">44 or 52: which of the drawn digits.</param>
    public void Setup(int rank, int size, RankUpColorType rankUpColorType) =>
        Setup(rank, size, rankUpColorType, new Vector3(NumberSize, NumberSize, 0));

    /// <inheritdoc cref="Setup(int, int, RankUpColorType)"/>
    public void Setup(int rank, int size, RankUpColorType rankUpColorType, Vector3 scale)
    {
        string digits = Math.Clamp(rank, 0, 999).ToString(CultureInfo.InvariantCulture);
        Span<CustomImage> places = [number1, number2, number3];
        for (int place = 0; place < places.Length; place++)
        {
            CustomImage image = places[place];
            image.SceneObject.SetActive(place < digits.Length);
            if (place >= digits.Length) continue;
            image.SpriteName = $"text_{digits[place]}_{size}wh";
            image.Transform.LocalScale = scale;
            if (rankUpColorType == RankUpColorType.NAVY) image.Color = ColorUtility.COLOR_NAVY;
            if (rankUpColorType == RankUpColorType.PINK) image.Color = ColorUtility.COLOR_PINK;
        }
    }
}
