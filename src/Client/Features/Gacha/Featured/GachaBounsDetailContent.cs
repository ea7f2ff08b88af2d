/*
 * Makes one clothes cell per featured card and yields after each, so a long row of cells is not
 * built in one go.
 */
using System.Collections;

namespace Velmo;

/// <summary>The clothes that come with the featured cards.</summary>
public sealed class GachaBounsDetailContent : GachaContentBase
{
    [Part] private readonly SceneObject content = null!;

    protected override IEnumerator Build(MasterGacha gacha)
    {
        foreach (MasterGachaPickup pickup in GachaUtility.GetPickups(gacha))
        {
            Make<GachaBounsDetailCell>(content).Setup(pickup.cardId);
            yield return null;
        }
    }
}
