using Kt;

namespace Velmo;

/// <summary>Films the player's avatar, who changes on the spot.</summary>
public sealed class AvatarModelRenderStudio : ModelRenderStudioBase
{
    private const float TurnTime = 2.4f;

    private AvatarModel? avatarModel;
    private Motion? turn;

    /// <returns>Whether it stands there as wished. Otherwise it has on what it had before.</returns>
    public async Task<bool> ChangeModel(AvatarModelData modelData)
    {
        try
        {
            if (avatarModel.IsAlive()) await Dress(avatarModel, modelData);
            else await Create(modelData);
            return this.IsAlive();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            LogUtility.LogException(error);
            return false;
        }
    }

    public void PlayMotion(MasterAvatarMotion motion, float fadeTime, PlayableAnimatorLoopType loopType) => avatarModel.OrNone()?.ChangeMotion(motion, fadeTime, loopType);

    public void PlayIdle()
    {
        if (avatarModel.IsAlive() && avatarModel.CurrentAnimationName != AvatarConfig.IdleMotion?.assetbundleName) avatarModel.PlayIdle();
    }

    /// <summary>Once, slowly: the best of a coat is on its back. A finger may turn it meanwhile.</summary>
    public void TurnAround()
    {
        if (turn is { IsPlaying: true }) return;
        float turned = 0;
        turn = Motion.To(() => turned, angle =>
        {
            Rotate(angle - turned, 0);
            turned = angle;
        }, 360, TurnTime).With(Ease.InOutSine).On(this);
    }

    /// <summary>Avatars stand in the light of their place, not in that of singers.</summary>
    protected override void OnCreated() => GraphicsUtility.CreateAmbientLight(SceneObject).AmbientColor = Color.White;

    protected override CameraSettingData CreateCameraSetting() => new(0.8f, 1.2f, 1.09f, 1);

    private async Task Create(AvatarModelData modelData)
    {
        AvatarModel model = await AvatarFactory.CreateAsync(modelData, stageRoot);
        if (!this.IsAlive())
        {
            model.SceneObject.Destroy();
            return;
        }

        (avatarModel, Model) = (model, model.SceneObject);
    }

    /// <summary>Nobody sees it half dressed.</summary>
    private async Task Dress(AvatarModel model, AvatarModelData modelData)
    {
        IsHeld = true;
        try
        {
            await model.UpdateAvatarAsync(modelData, null);
        }
        finally
        {
            IsHeld = false;
        }

        if (this.IsAlive()) KeepLastPicture();
    }
}
