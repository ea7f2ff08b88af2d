namespace Velmo;

/// <summary>
/// A light of a stage. It lights by telling its values to all shaders, in every frame and after clips have moved them. They stay when it has gone,
/// until another light says otherwise.
/// </summary>
public abstract class StageLight : Component
{
    protected abstract void Shine(ShaderValues values);

    protected override void OnLateUpdate() => Shine(GameLoop.Current.Graphics.GlobalValues);
}
