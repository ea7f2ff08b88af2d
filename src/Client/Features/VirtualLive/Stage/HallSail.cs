namespace Velmo;

/// <summary>Hides the stage while people come, and falls when the lamps go down.</summary>
public sealed class HallSail : Component
{
    /// <summary>Metres. By then nothing of it is above the stage.</summary>
    private const float High = 10.5f;

    public void Hang()
    {
        Motion.KillAll(Transform);
        Transform.LocalPosition = Vector3.Zero;
        SceneObject.SetActive(true);
    }

    /// <param name="duration">Seconds.</param>
    public void Fall(float duration) => Transform.MoveLocalTo(new Vector3(0, -High, 0), duration).With(Ease.InQuad);

    public void PutAway()
    {
        Motion.KillAll(Transform);
        SceneObject.SetActive(false);
    }
}
