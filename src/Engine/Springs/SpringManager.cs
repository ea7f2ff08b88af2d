namespace Velmo.Engine;

/// <summary>Lets all spring bones under its object swing, when the body has moved.</summary>
public sealed class SpringManager : Component
{
    private readonly List<SpringBone> bones = [];

    /// <summary>On: they stay bent as they are.</summary>
    public bool IsPaused { get; set; }

    /// <summary>Finds the bones anew, hidden ones too. They hang still then. For somebody who was put together or placed elsewhere.</summary>
    public void Reset()
    {
        bones.Clear();
        SceneObject.GetComponentsInChildren(bones, includeInactive: true);
        foreach (SpringBone bone in bones) bone.Reset();
    }

    internal void Step(float seconds)
    {
        if (IsPaused || seconds <= 0) return;
        foreach (SpringBone bone in bones)
            if (bone.IsActiveAndEnabled) bone.Step(seconds);
    }

    protected override void OnFirstFrame()
    {
        if (bones.Count == 0) Reset();
    }

    private protected override void OnActiveChanged(bool isActive) => GameLoop.Current.SpringManagers.SetActive(this, isActive);
}
