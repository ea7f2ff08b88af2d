namespace Velmo;

/// <content>The camera glides to whoever has something to tell, or to sell.</content>
public sealed partial class AreaController
{
    /// <summary>How near it comes to people and shops.</summary>
    public const float BASIC_FOCUS_TARGET_SIZE = 1.0254f;

    /// <summary>How much one sees of an area at first, before the camera goes closer.</summary>
    private const float FirstSize = 1.2f;

    private const float WidthOfPeople = 100;

    private const float FocusDelay = 0.5f, FocusDuration = 1.5f;

    public enum ControlState
    {
        Normal = 0,

        /// <summary>The game moves the camera.</summary>
        Cutscene = 1,
        DoNothing = 2,
    }

    public ControlState CurrentControlState { get; private set; }

    /// <summary>To somebody with news, or not far, so that home's signs hide as little as can be of what there is.</summary>
    public void AreaInCameraFocus()
    {
        CurrentControlState = ControlState.Normal;
        areaCamera.SetSize(FirstSize);
        Vector2[] people = [.. areaFocusSelector.GetForcusCandidate(actionSetController).Select(HeadOf).Select(areaCamera.PlaceOf)];
        Rect[] others = [.. PeopleToSee(), .. CurrentAreaDataContoller!.GetComponentsInChildren<AreaIconAreaChange>().Select(door => RoomOf(door.Transform, door.Size, door.Size.Y / 2))];
        if (others.Length == 0) return;
        bool isSomebody = people.Length > 0;
        if (!isSomebody) people = [areaCamera.Position];
        FreeSight.Window window = WindowAt(BASIC_FOCUS_TARGET_SIZE);
        int first = RandomNumbers.General.Range(0, people.Length);
        Vector2 place = people[first..].Concat(people[..first]).Select(somebody => FreeSight.Find(somebody, isSomebody, others, window)).MinBy(static it => it.Hidden).Place;
        FocusOn(areaCamera.WorldAt(place), null);
    }

    /// <summary>To whoever runs a shop here.</summary>
    public void AreaInCameraFocusShop(Action? onFinishFocus)
    {
        areaCamera.ForceStopFocus();
        areaCamera.SetSize(FirstSize);
        if (areaFocusSelector.GetForcusShop(actionSetController) is { } keeper) FocusOn(HeadOf(keeper), onFinishFocus);
        else SystemUtility.DelayCall(coroutineExecutor, () => EndFocus(onFinishFocus), FocusDuration);
    }

    /// <summary>A little above where they stand.</summary>
    private static Vector3 HeadOf(Transform somebody) => somebody.Position + new Vector3(0, 0.25f, 0);

    /// <summary>Whoever has something to say or to sell, with the sign over them.</summary>
    private IEnumerable<Rect> PeopleToSee() =>
        from player in actionSetController.CurrentPlayers.Values
        let hasTalk = !string.IsNullOrEmpty(MasterDataManager.Instance.GetMasterActionSet(player.Data.ActionSetId)?.scenarioId)
        from somebody in player.DetailPlayers.Select(static it => it.Chara)
        where hasTalk || somebody.ViewComponent.ShopIcon is not null
        select RoomOf(somebody.Transform, new Vector2(WidthOfPeople, somebody.ViewComponent.Top), 0);

    /// <param name="below">How much of it lies below its place.</param>
    private Rect RoomOf(Transform thing, Vector2 size, float below) =>
        new(areaCamera.PlaceOf(thing.Position) + new Vector2(-size.X / 2, below - size.Y), size);

    private FreeSight.Window WindowAt(float size)
    {
        areaCamera.CalcScrollLimitArea(size, out Vector2 min, out Vector2 max);
        float height = areaCamera.Position.Y;
        if (CurrentAreaDataContoller!.AreaViewType == AreaViewType.side_view) (min.Y, max.Y) = (height, height);
        return new FreeSight.Window(ScreenManager.Instance.ContentSize, size, min, max);
    }

    private void FocusOn(Vector3 place, Action? onFinishFocus)
    {
        CurrentControlState = ControlState.Cutscene;
        areaCamera.FocusTarget(place, BASIC_FOCUS_TARGET_SIZE, FocusDelay, FocusDuration, () => EndFocus(onFinishFocus));
    }

    private void EndFocus(Action? onFinishFocus)
    {
        CurrentControlState = ControlState.Normal;
        if (areaCamera.FocusQueueCount == 0) areaCamera.FreeScroll(); // Somebody may have bought something meanwhile, and wants to see it land.
        SystemUtility.SafeCallback(onFinishFocus);
    }
}
