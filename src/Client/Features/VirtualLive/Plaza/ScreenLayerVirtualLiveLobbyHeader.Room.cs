/*
 * Fills the part of the header that depends on the room. Setup fetches the matching controller,
 * refreshes the private room block and starts the title; SetupPrivateRoomInfo refreshes the block
 * alone, from the controller that Setup stored. Members of a purely private room see its number,
 * and the master client also gets the button that publishes it, as long as the room property is
 * still 0.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>What is told of the room, and how a private one is opened to all.</summary>
public sealed partial class ScreenLayerVirtualLiveLobbyHeader
{
    [Part] private readonly CustomText privateRoomNumber = null!;
    [Part] private readonly SceneObject privateRoomContent = null!;
    [Part] private readonly CustomButton privateRoomOpenButton = null!;
    private VirtualLiveMatchingController? matchingController;
    private bool isMarquee;

    private static bool IsPublished => MultiplayUtility.GetRoomCustomProperties<int>(VirtualLiveRoomProperty.MATCH_PRIVATE_ROOM_PUBLISH) != 0;

    /// <summary>Also when the room has a new master.</summary>
    public void Setup()
    {
        matchingController = VirtualLiveMatchingController.GetOrCreateInstance();
        SetupPrivateRoomInfo();
        // Once only: Setup runs again with each new master, and the title would start over.
        if (!isMarquee) ShowTitle(matchingController?.MasterVirtualLive?.name ?? "");
        isMarquee = true;
    }

    public void SetupPrivateRoomInfo()
    {
        bool isPrivate = matchingController is { IsPurePrivateRoomMember: true };
        privateRoomContent.SetActive(isPrivate);
        if (!isPrivate) return;
        privateRoomNumber.Content = VirtualLiveUtility.PrivateNumberToString(matchingController!.PrivateRoomNumber);
        privateRoomOpenButton.SceneObject.SetActive(MultiplayManager.Instance.IsMasterClient && !IsPublished);
        privateRoomOpenButton.OnClick.Replace(OnClickPrivateRoomOpen);
    }

    private void OnClickPrivateRoomOpen() => Manager.Show2ButtonDialog<Common2ButtonDialog>("WORD_PUBLISH_ROOM", "MSG_PUBLISH_ROOM", "WORD_PUBLISH_ROOM", "WORD_CANCEL", PublishRoom);

    private void PublishRoom()
    {
        matchingController?.PublishRoom();
        // Hidden at once, without waiting for the room property that IsPublished reads.
        privateRoomOpenButton.SceneObject.SetActive(false);
    }
}
