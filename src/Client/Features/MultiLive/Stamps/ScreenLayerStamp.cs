/*
 * Shows the stamps that party members send, each on the view that belongs to the sender's seat. A
 * screen calls Add, which clears the old places and subscribes to the matching controller, and
 * then registers its own: one for each seat, or shared areas for the random mode. A received stamp
 * is matched to a member by user id and placed as the current mode says. Leaving the screen ends
 * the subscription.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>The stamps of a party: a button with those that the player has, and the place where everybody's are seen. Screens that wait for others lie below it.</summary>
public sealed partial class ScreenLayerStamp : ScreenLayer
{
    private const string Sound = "SE_COMMON_STAMP";

    [Part] private readonly MultiLiveStamp[] stamps = null!;
    /// <summary>
    /// Read only in the OnThePlayerCell mode, by the member's index. Registering an index again
    /// replaces its place.
    /// </summary>
    private readonly Dictionary<int, RectTransform> rectDict = [];
    /// <summary>
    /// Read only in the Random mode. A place registered twice is drawn twice as often.
    /// </summary>
    private readonly List<RectTransform> randomRectList = [];
    private StampSetMode currentMode;

    public enum StampSetMode
    {
        /// <summary>Where the screen has given the sender a place.</summary>
        OnThePlayerCell = 0,

        /// <summary>Anywhere within the places that the screen has given, with the sender's name.</summary>
        Random = 1,
    }

    /// <summary>
    /// Null while no controller exists; the conditional calls on it then neither send nor
    /// subscribe.
    /// </summary>
    private static MultiLiveMatchingController? Controller => MultiLiveMatchingController.ExistsInstance ? MultiLiveMatchingController.Instance : null;

    /// <summary>Shows the palette over the screen that boots.</summary>
    /// <param name="buttonX">Where its button stands, from the left.</param>
    public static ScreenLayerStamp Add(StampSetMode mode, MultiLiveStamp.StampSize size, float buttonX)
    {
        ScreenManager.Instance.AddScreen(MenuScreenType.Stamp);
        ScreenLayerStamp layer = ScreenManager.Instance.GetLayerComponent<ScreenLayerStamp>(MenuScreenType.Stamp)!;
        layer.ChangeStampSetMode(mode);
        // Drops places registered earlier, so a screen must register its own after Add has
        // returned.
        layer.RegisteredRectClear();
        layer.AllowStampReceive(true);
        layer.SetStampSize(size);
        // Half the width is added so that buttonX means the left edge: 100 with a width of 80
        // gives 140.
        layer.openButton.RectTransform.AnchoredPosition = layer.openButton.RectTransform.AnchoredPosition with { X = buttonX + layer.openButton.RectTransform.Size.X / 2 };
        return layer;
    }

    /// <summary>
    /// Assigns instead of adding, so the handler set before is replaced, and false leaves none.
    /// </summary>
    public void AllowStampReceive(bool isAllowed) => Controller?.OnReceiveStamp = isAllowed ? OnReceiveStamp : null;

    public void ChangeStampSetMode(StampSetMode mode) => currentMode = mode;

    public void SetStampSize(MultiLiveStamp.StampSize size)
    {
        foreach (MultiLiveStamp stamp in stamps) stamp.SetSize(size);
    }

    public void RegisterRect(int index, RectTransform rect) => rectDict[index] = rect;

    public void RegisterRect(RectTransform rect) => randomRectList.Add(rect);

    public void RegisteredRectClear()
    {
        rectDict.Clear();
        randomRectList.Clear();
    }

    public void OnReceiveStamp(string userId, int stampId)
    {
        SetupStamp(userId, stampId);
        SoundManager.Instance.PlaySEOneShot(Sound);
    }

    protected override void OnExitStart() => AllowStampReceive(false);

    private static MultiLivePartyInfo? FindParty() => ScreenManager.Instance.GetCurrentUIScreenType() == MenuScreenType.MultiLiveResult
        ? UserDataManager.Instance.MultiLiveBootData?.MultiLivePartyInfo : Controller?.GetPartyInfo();

    private void SetupStamp(string userId, int stampId)
    {
        // A free seat can carry an empty id, which an empty sender would match.
        if (userId.Length == 0) return;
        foreach (MultiLivePartyMember member in FindParty()?.Members ?? [])
        {
            if (member.UserId != userId || member.Index < 0 || member.Index >= stamps.Length) continue;
            if (currentMode == StampSetMode.Random) ShowAnywhere(stamps[member.Index], stampId, member);
            else if (rectDict.TryGetValue(member.Index, out RectTransform? place))
            {
                stamps[member.Index].Transform.Position = place.Position;
                stamps[member.Index].Setup(stampId);
            }

            return;
        }
    }

    private void ShowAnywhere(MultiLiveStamp stamp, int stampId, in MultiLivePartyMember member)
    {
        if (randomRectList.Count == 0) return;
        RectTransform place = randomRectList[RandomNumbers.General.Range(0, randomRectList.Count)];
        // Half of the space left over is how far the stamp may move from the centre and still fit:
        // a place 500 wide and a stamp 220 wide allow 140 to either side. A place that is too
        // small gives 0, which centres the stamp.
        Vector2 room = Vector2.Max((place.Size - stamp.Room) / 2, Vector2.Zero);
        stamp.Transform.Position = place.TransformPoint(new Vector3(
            place.Rect.Center + new Vector2(RandomNumbers.General.Range(-room.X, room.X), RandomNumbers.General.Range(-room.Y, room.Y)), 0));
        stamp.Setup(stampId, member.Index, member.UserName ?? "");
    }
}
