namespace Velmo;

/// <content>The camera glides to whoever has something to tell, or to sell.</content>
public sealed partial class AreaController
{
    /// <summary>How near it comes to people and shops.</summary>
    public const float BASIC_FOCUS_TARGET_SIZE = 1.0254f;

    /// <summary>How much one sees of an area at first, before the camera goes closer.</summary>
    private const float FirstSize = 1.2f;

    private const float FocusDelay = 0.5f, FocusDuration = 1.5f;

    public enum ControlState
    {
        Normal = 0,

        /// <summary>The game moves the camera.</summary>
        Cutscene = 1,
        DoNothing = 2,
    }

    public ControlState CurrentControlState { get; private set; }

    /// <summary>To somebody with news, if there is anybody.</summary>
    public void AreaInCameraFocus()
    {
        CurrentControlState = ControlState.Normal;
        areaCamera.SetSize(FirstSize);
        Transform[] people = areaFocusSelector.GetForcusCandidate(actionSetController);
        if (people.Length > 0) FocusOn(people[RandomNumbers.General.Range(0, people.Length)], null);
    }

    /// <summary>To whoever runs a shop here.</summary>
    public void AreaInCameraFocusShop(Action? onFinishFocus)
    {
        areaCamera.ForceStopFocus();
        areaCamera.SetSize(FirstSize);
        if (areaFocusSelector.GetForcusShop(actionSetController) is { } keeper) FocusOn(keeper, onFinishFocus);
        else SystemUtility.DelayCall(coroutineExecutor, () => EndFocus(onFinishFocus), FocusDuration);
    }

    /// <summary>A little above where they stand.</summary>
    private static Vector3 HeadOf(Transform somebody) => somebody.Position + new Vector3(0, 0.25f, 0);

    private void FocusOn(Transform somebody, Action? onFinishFocus)
    {
        CurrentControlState = ControlState.Cutscene;
        areaCamera.FocusTarget(HeadOf(somebody), BASIC_FOCUS_TARGET_SIZE, FocusDelay, FocusDuration, () => EndFocus(onFinishFocus));
    }

    private void EndFocus(Action? onFinishFocus)
    {
        CurrentControlState = ControlState.Normal;
        if (areaCamera.FocusQueueCount == 0) areaCamera.FreeScroll(); // Somebody may have bought something meanwhile, and wants to see it land.
        SystemUtility.SafeCallback(onFinishFocus);
    }
}
