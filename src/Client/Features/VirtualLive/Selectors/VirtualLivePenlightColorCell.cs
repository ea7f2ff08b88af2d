/*
 * Paints one colour choice: the icon appears just for the off entry, and a missing colour code
 * gives white.
 */
namespace Velmo;

/// <summary>A colour for a light, or none.</summary>
public sealed class VirtualLivePenlightColorCell : ListViewItem
{
    [Part] private readonly SceneObject iconImage = null!;
    [Part] private readonly Ellipse colorImage = null!;

    public void Setup(PenlightColorData data)
    {
        iconImage.SetActive(data.Off);
        colorImage.Fill = Color.Parse(data.MasterPenlightColor.colorCode ?? "#ffffff");
    }
}
