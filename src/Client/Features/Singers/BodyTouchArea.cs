namespace Velmo;

/// <summary>Takes touches where the body of a person is, and none on the air around it.</summary>
public sealed class BodyTouchArea : TouchArea
{
    public UIModelView? View { get; set; }

    public override bool IsHit(Vector2 point) => View?.IsBodyAt(Transform.TransformPoint(new Vector3(point, 0))) == true;
}
