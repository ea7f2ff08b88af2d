using Velmo.Core.Model;

namespace Velmo;

/// <summary>
/// Somebody who talks on a stage. Whatever they do may begin late: then they are as far as they would have been.
/// </summary>
public sealed class PerformerModel : Component
{
    private const int BodyLayer = (int)MotionController.PLAYABLE_LAYER.MOTION, FootLayer = (int)MotionController.PLAYABLE_LAYER.MOTION_OVERRIDE,
        FaceLayer = (int)MotionController.PLAYABLE_LAYER.FACIAL;

    /// <summary>So much of a blend has passed when the next movement is seen.</summary>
    private const float ShareAfterEnd = 0.2f;

    /// <summary>Whoever turns steps, and the rest of the body goes on with what it does.</summary>
    private static readonly ClipMask FootMask = new([.. ((string[])["left", "right"]).Select(static side => $"Position/PositionOffset/hips/thigh.{side}")]);

    private readonly Motion?[] weightTween = new Motion?[Enum.GetValues<MotionController.PLAYABLE_LAYER>().Length];
    private string? outMotionBundleName;
    private Motion? rotationTween, moveTween;

    public CharacterModel Character { get; private set; } = null!;

    public MotionController MotionController { get; private set; } = null!;

    public void SetUp(CharacterModel model)
    {
        model.SceneObject.SetParent(SceneObject, keepWorld: false);
        Character = model;
        // Clips name the joints as the model has them.
        _ = model.GetComponent<Animator>() ?? model.SceneObject.AddComponent<Animator>();
        MotionController = SceneObject.AddComponent<MotionController>();
        MotionController.Setup();
        MotionController.SetLayerMask(FootLayer, FootMask);
        MotionController.SetLayerWeight(FootLayer, 0);
    }

    public void SetPosition(Vector3 position) => Transform.Position = position;

    /// <param name="rotationY">Degrees.</param>
    /// <param name="startTime">Seconds by which it is late.</param>
    public void Rotation(float rotationY, float duration, float startTime)
    {
        rotationTween?.Kill(complete: true);
        rotationTween = Transform.TurnTo(new Vector3(0, rotationY, 0), duration).With(Ease.InOutQuad).Since(startTime);
    }

    /// <summary>Towards a place.</summary>
    /// <inheritdoc cref="Rotation(float, float, float)"/>
    public void Rotation(Vector3 position, float duration, float startTime)
    {
        Vector3 way = position - Transform.Position;
        Rotation(float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), duration, startTime);
    }

    /// <inheritdoc cref="Rotation(float, float, float)"/>
    public void Move(Vector3 position, float duration, float startTime)
    {
        moveTween?.Kill(complete: true);
        moveTween = Transform.MoveTo(position, duration).With(Ease.InOutSine).Since(startTime);
    }

    /// <summary>What somebody does with their body. What they did before may have an end of its own.</summary>
    /// <inheritdoc cref="Rotation(float, float, float)"/>
    public void ChangeMotion(string? motionName, float fade, float startTime)
    {
        if (string.IsNullOrEmpty(motionName)) return;
        float blend = Math.Max(0, fade - startTime);
        string bundle = AssetBundleNames.GetVirtualLivePerformerMotionBundleName(motionName);
        if (outMotionBundleName is { } last && MotionController.ChangeMotion(BodyLayer, last, "motion_out", blend, 0)) startTime += ShareAfterEnd * blend;
        MotionController.ChangeMotionSince(BodyLayer, bundle, "motion_in", "motion_loop", blend, startTime);
        outMotionBundleName = bundle;
    }

    /// <inheritdoc cref="Rotation(float, float, float)"/>
    public void ChangeFootMotion(string? motionName, float fade, float startTime)
    {
        if (!string.IsNullOrEmpty(motionName))
            MotionController.ChangeMotionSince(
                FootLayer, AssetBundleNames.GetVirtualLivePerformerMotionBundleName(motionName), "motion_in", "motion_loop", Math.Max(0, fade - startTime), startTime);
    }

    /// <inheritdoc cref="Rotation(float, float, float)"/>
    public void ChangeFacial(string? motionName, float fade, float startTime)
    {
        if (!string.IsNullOrEmpty(motionName))
            MotionController.ChangeMotionSince(FaceLayer, AssetBundleNames.GetVirtualLivePerformerFacialBundleName(motionName), motionName, motionName, fade, startTime);
    }

    /// <inheritdoc cref="Rotation(float, float, float)"/>
    public void SetLayerWeight(int layer, float weight, float duration, float startTime)
    {
        weightTween[layer]?.Kill(complete: true);
        weightTween[layer] = Motion.To(() => MotionController.GetLayerWeight(layer), value => MotionController.SetLayerWeight(layer, value), weight, duration)
            .On(SceneObject).Since(startTime);
    }

    public void SetSpeed(int layer, float speed) => MotionController.SetSpeed(layer, speed);

    /// <summary>The mouth follows the voice. A line that is over is not heard any more.</summary>
    /// <inheritdoc cref="Rotation(float, float, float)"/>
    public void PlayVoice(string? cueName, float startTime)
    {
        if (string.IsNullOrEmpty(cueName) || VirtualLiveSounds.IsOver(cueName, startTime)) return;
        SoundManager.Instance.PlayVoiceForVirtualLive(cueName, startTime, MotionController.SetLipSync, () =>
        {
            if (this.IsAlive()) MotionController.SetLipSync(null);
        });
    }

    public void ResetSpringBone() => Character.ResetSpringBone();
}
