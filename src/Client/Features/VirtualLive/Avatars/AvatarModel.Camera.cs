namespace Velmo;

/// <summary>Seen with its own eyes, an avatar holds its lights where the camera looks.</summary>
public sealed partial class AvatarModel
{
    private SceneObject? cameraRotationPivot;

    /// <returns>What turns with the camera; none when it has no lights yet.</returns>
    public SceneObject? SetupCameraPenlight(SceneObject cameraRoot)
    {
        if (!LeftPenlight.IsAlive() || !RightPenlight.IsAlive())
        {
            LogUtility.LogError("Reference penlights are not initialized.");
            return null;
        }

        if (cameraRotationPivot.IsAlive()) return cameraRotationPivot;
        cameraRotationPivot = new SceneObject("RotationPivot", cameraRoot);
        var root = new SceneObject("CameraPenlightRoot", cameraRotationPivot);
        (root.Transform.Position, root.Transform.Rotation) = (Transform.Position, Transform.Rotation);
        LeftPenlight.SceneObject.SetParent(root);
        RightPenlight.SceneObject.SetParent(root);
        return cameraRotationPivot;
    }

    /// <summary>In each frame: hands move as before, and all of it turns with the camera.</summary>
    public void UpdateCameraPenlight(Quaternion rotation)
    {
        if (!cameraRotationPivot.IsAlive()) return;
        Matrix4x4 toAvatar = Transform.WorldToLocal;
        Place(LeftPenlight.Transform, leftPenlightRoot.Transform);
        Place(RightPenlight.Transform, rightPenlightRoot.Transform);
        cameraRotationPivot.Transform.Rotation = rotation;

        void Place(Transform penlight, Transform hand)
        {
            penlight.LocalPosition = Vector3.Transform(hand.Position, toAvatar);
            penlight.LocalRotation = Quaternion.Inverse(Transform.Rotation) * hand.Rotation;
        }
    }

    public void DestroyCameraPenlight()
    {
        if (!cameraRotationPivot.IsAlive()) return;
        GiveBack(LeftPenlight.SceneObject, leftPenlightRoot);
        GiveBack(RightPenlight.SceneObject, rightPenlightRoot);
        cameraRotationPivot.Destroy();
        cameraRotationPivot = null;

        static void GiveBack(SceneObject penlight, SceneObject hand)
        {
            penlight.SetParent(hand, keepWorld: false);
            (penlight.Transform.LocalPosition, penlight.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        }
    }
}
