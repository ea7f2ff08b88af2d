/*
 * Finds the concert that starts first, loads what it needs and joins a public or a new private
 * room, from which the matching moves on to the lobby scene. Open does this in order, and the boot
 * data must be complete and stored before matching begins. Failures, including the lack of any
 * schedule, end in OnError.
 */
using System.Collections;
using Velmo.Multiplay;

namespace Velmo;

/// <summary>Goes straight to the square, into a room with whoever is there.</summary>
[Scene("The square before the next concert, among those who are there: --set private=true --set hall=true --set player=far")]
public sealed class PlazaRoom : SceneEntryPoint
{
    public string Player { get; set; } = "far";

    /// <summary>Alone, with a number for friends.</summary>
    public bool Private { get; set; }

    /// <summary>Whether one goes on into the hall.</summary>
    public bool Hall { get; set; }

    protected override void OnFirstFrame() => StartRoutine(Open());

    protected override void OnDestroyed()
    {
        // On success Open leaves the preparing state on, and it ends here when the scene gives way
        // to the lobby.
        GameLoop.Current.IsPreparing = false;
        base.OnDestroyed();
    }

    private IEnumerator Open()
    {
        GameLoop.Current.IsPreparing = true;
        yield return DemoContent.SignIn(Player);
        yield return DemoContent.Fetch(asks: false, [.. VirtualLiveLobbyController.Bundles]);
        // Concerts without a schedule to display drop out in OfType, and MinBy gives null if none
        // is left.
        MasterVirtualLiveSchedule? schedule = VirtualLiveUtility.GetPublishedLiveMap()!.Values.Select(VirtualLiveUtility.GetDisplayedSchedule).OfType<MasterVirtualLiveSchedule>().MinBy(static it => it.startAt);
        if (schedule is null)
        {
            OnError(null);
            yield break;
        }

        var boot = new VirtualLiveBootData();
        Task set = boot.Setup(schedule.virtualLiveId);
        while (!set.IsCompleted) yield return null;
        boot.PlayMode = VirtualLvePlayMode.Multi;
        yield return DemoContent.Fetch(asks: false, boot.GetDownloadAssetBundleNameList());
        UserDataManager.Instance.VirtualLiveBootData = boot;
        if (Hall)
        {
            // The guide must survive the change to the lobby scene, as the way into the hall only
            // begins there.
            var guide = new SceneObject("guide");
            guide.OutliveScenes();
            guide.AddComponent<WayToHall>();
        }

        VirtualLiveMatchingController matching = VirtualLiveMatchingController.GetOrCreateInstance()!;
        // Set before either kind of matching starts, so that no join can come too early for it.
        matching.OnJoinRoom = VirtualLiveUtility.MoveVirtualLiveLobbyScene;
        if (Private) matching.JoinPrivateRoom(VirtualLiveMultiplayBase.PrivateRoomBehaviour.Create, schedule.virtualLiveId, schedule.id, 742, OnError).Forget();
        else matching.StartPublicMaching(schedule.virtualLiveId, schedule.id, OnError).Forget();
    }

    private static void OnError(MultiplayCallbackInfo? info)
    {
        // Without info, as when no schedule was found, the logged code is 0.
        LogUtility.LogError("There is no room: {0}", info?.ErrorInfo.ResultCode ?? 0);
        GameLoop.Current.IsPreparing = false;
    }
}
