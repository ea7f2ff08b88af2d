namespace Velmo;

/// <summary>Tells how many times more a boosted live has given.</summary>
public sealed class LiveResultBoost : Component
{
    [Part] private readonly CustomImage boostScaleImage = null!;

    public void Setup(int rate) => boostScaleImage.SpriteName = $"text_boostGet_{rate}";
}
