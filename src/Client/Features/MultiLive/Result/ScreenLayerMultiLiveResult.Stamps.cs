/*
 * Places the stamp screen over the result in two ways: on the members' cells, where the place is
 * the seat number, or at random spots of this screen.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>Friends can applaud while the numbers are told.</summary>
public sealed partial class ScreenLayerMultiLiveResult
{
    /// <summary>Right of the button that tells all numbers.</summary>
    private const float StampButtonX = 440;

    [Part] private readonly RectTransform[] randomStampRects = null!;

    private void ShowStampsOver(ScreenMultiLiveResultMemberScoreDetail page)
    {
        // Without the room there is nobody to exchange stamps with.
        if (!MultiplayManager.Instance.InRoom) return;
        ScreenLayerStamp stamps = ScreenLayerStamp.Add(ScreenLayerStamp.StampSetMode.OnThePlayerCell, MultiLiveStamp.StampSize.SizeS, StampButtonX);
        for (int i = 0; i < page.StampRects.Count; i++) stamps.RegisterRect(i, page.StampRects[i]);
    }

    private void ShowStampsAnywhere()
    {
        // Changes the mode of a stamp screen that is already up; if ShowStampsOver added none,
        // none appears here.
        if (!ScreenManager.Instance.IsActiveScreen(MenuScreenType.Stamp)) return;
        ScreenLayerStamp stamps = ScreenLayerStamp.Add(ScreenLayerStamp.StampSetMode.Random, MultiLiveStamp.StampSize.SizeM, StampButtonX);
        foreach (RectTransform place in randomStampRects) stamps.RegisterRect(place);
    }
}
