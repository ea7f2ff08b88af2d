namespace Velmo.Engine;

/// <summary>Short forms for motions of a placement. They end silently with their object.</summary>
public static class TransformMotions
{
    public static Motion MoveTo(this Transform it, Vector3 world, float seconds) =>
        Motion.To(() => it.Position, value => it.Position = value, world, seconds).On(it.SceneObject).Named(it);

    public static Motion MoveLocalTo(this Transform it, Vector3 local, float seconds) =>
        Motion.To(() => it.LocalPosition, value => it.LocalPosition = value, local, seconds).On(it.SceneObject).Named(it);

    public static Motion MoveAnchoredTo(this RectTransform it, Vector2 position, float seconds) =>
        Motion.To(() => it.AnchoredPosition, value => it.AnchoredPosition = value, position, seconds).On(it.SceneObject).Named(it);

    public static Motion ResizeTo(this RectTransform it, Vector2 size, float seconds) =>
        Motion.To(() => it.Size, value => it.Size = value, size, seconds).On(it.SceneObject).Named(it);

    public static Motion ScaleTo(this Transform it, Vector3 scale, float seconds) =>
        Motion.To(() => it.LocalScale, value => it.LocalScale = value, scale, seconds).On(it.SceneObject).Named(it);

    public static Motion ScaleTo(this Transform it, float scale, float seconds) => it.ScaleTo(new Vector3(scale), seconds);

    /// <summary>To an angle in degrees, by the shorter way about each axis.</summary>
    public static Motion TurnTo(this Transform it, Vector3 degrees, float seconds)
    {
        Quaternion from = default;
        Quaternion to = Angles.ToQuaternion(degrees);
        return Motion.To(() => Start(0), t => it.LocalRotation = Quaternion.Slerp(from, to, t), 1, seconds).On(it.SceneObject).Named(it);

        float Start(float t)
        {
            from = it.LocalRotation;
            return t;
        }
    }

    /// <summary>Leaps to a position, in an arc of so many units above the straight way.</summary>
    public static Motion LeapAnchoredTo(this RectTransform it, Vector2 position, float height, float seconds)
    {
        Vector2 from = default;
        return Motion.To(() => Start(0), Leap, 1, seconds).With(Ease.Linear).On(it.SceneObject).Named(it);

        float Start(float t)
        {
            from = it.AnchoredPosition;
            return t;
        }

        void Leap(float t) => it.AnchoredPosition = t == 1 ? position : Vector2.Lerp(from, position, t) + new Vector2(0, 4 * height * t * (1 - t));
    }

    /// <summary>Grows and swings back, less each time, to the scale that it had.</summary>
    /// <param name="vibrations">Half swings in all: every first one goes outwards.</param>
    /// <param name="elasticity">How much of a swing goes on beyond the resting scale: 0 none, 1 all.</param>
    public static Motion PunchScale(this Transform it, Vector3 by, float seconds, int vibrations = 10, float elasticity = 1)
    {
        Vector3 from = default;
        return Motion.To(() => Start(0), Swing, 1, seconds).With(Ease.Linear).On(it.SceneObject).Named(it);

        float Start(float t)
        {
            from = it.LocalScale;
            return t;
        }

        void Swing(float t)
        {
            float swing = t == 1 ? 0 : MathF.Sin(MathF.PI * vibrations * t) * (1 - t);
            it.LocalScale = from + by * (swing < 0 ? swing * elasticity : swing);
        }
    }
}
