/*
 * Writes the draw's summary and description, each empty where it is missing.
 */
using System.Collections;

namespace Velmo;

/// <summary>What a draw is about, in words.</summary>
public sealed class GachaExplanationContent : GachaContentBase
{
    [Part] private readonly CustomText summary = null!;
    [Part] private readonly CustomText description = null!;

    protected override IEnumerator Build(MasterGacha gacha)
    {
        summary.Content = gacha.gachaInformation?.summary ?? "";
        description.Content = gacha.gachaInformation?.description ?? "";
        // Nothing needs spreading over frames, so the build ends at once.
        yield break;
    }
}
