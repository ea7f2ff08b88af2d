namespace Velmo;

/// <summary>What people in the town say, over their heads.</summary>
public sealed class AreaTalkBalloonController : Component
{
    public void Init(
        Component executor, IReadOnlyDictionary<int, AreaObjectCharacter> refSpawnCharacters, Camera areaCamera, Camera uiCamera, AreaClock areaClock) { }

    public void Stop() { }

    public void HidePause() { }

    public void ShowResume() { }
}
