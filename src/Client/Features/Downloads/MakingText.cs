namespace Velmo;

/// <summary>Says at the first start what is being made, and about how long that takes; later its own words, if it has any.</summary>
public sealed class MakingText : CustomText
{
    /// <summary>Seconds in which a line can be read.</summary>
    private const double ReadingTime = 3;

    private double next;

    protected override void OnUpdate()
    {
        if (Time.Now < next) return;
        next = Time.Now + ReadingTime;
        if (ContentMaking.Words is { Length: > 0 } words) Content = words;
        else if (WordingKey.Length > 0) UpdateWordingText();
        else Content = "";
    }
}
