namespace Velmo;

/// <summary>A transition of a screen, or of any object in it.</summary>
public interface IScreenInOutAnim
{
    void Play(Action? callback);

    void Setup(SceneObject obj);

    void SetVector(Vector3 start, Vector3 end);

    void SetValue(float start, float end);

    /// <summary>Stops where it is. The callback does not run.</summary>
    void Destory();
}
