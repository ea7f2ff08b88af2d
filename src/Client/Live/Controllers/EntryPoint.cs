namespace Velmo;

/// <summary>The one object with which the live scene begins. It brings the controller of the mode in which it is entered.</summary>
[Scene("A live, as the menus have set it", Name = nameof(SceneManager.Scene.Core))]
public sealed class EntryPoint : Component
{
    /// <summary>Whoever requests the scene sets it before.</summary>
    public static PlayMode PlayMode { get; set; }

    protected override void OnCreated()
    {
        if (PlayMode == PlayMode.SoloLive) SceneObject.AddComponent<SoloLiveController>();
        else if (PlayMode == PlayMode.ChallengeLive) SceneObject.AddComponent<ChallengeLiveController>();
        else if (PlayMode == PlayMode.TutorialLive) SceneObject.AddComponent<TutorialLiveController>();
        else if (PlayMode == PlayMode.MusicVideo) SceneObject.AddComponent<MusicVideoController>();
        else if (PlayMode == PlayMode.MultiLive) SceneObject.AddComponent<MultiLiveController>();
        else if (PlayMode == PlayMode.VirtualLive) SceneObject.AddComponent<VirtualLiveController>();
        else LogUtility.LogError("シーン読み込み失敗");
    }
}
