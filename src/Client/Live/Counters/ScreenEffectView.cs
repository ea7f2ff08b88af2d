namespace Velmo;

/// <summary>Lights up the edges of the picture when a note is lost.</summary>
public sealed class ScreenEffectView : Component
{
    private ParticleSystemController? damageEffectController;

    /// <summary>Without its effect the picture stays as it is.</summary>
    public void Load() => damageEffectController = ParticleSystemController.Create(
        LiveAssets.LoadTemplate(LiveConfig.EffectBundleName, LiveEffectDefine.FX_SCREEN_DAMAGE), SceneObject);

    public void Excute(INote note)
    {
        if (note.Result is NoteResult.Miss or NoteResult.Bad && note.Category != NoteCategory.Hidden) damageEffectController?.Play();
    }

    public void Clear() => damageEffectController?.Stop();

    /// <summary>The effect is one unit wide and high. It covers the picture, whatever the window's shape.</summary>
    protected override void OnUpdate()
    {
        float height = 2 * LiveCorner.HalfHeight;
        Transform.LocalScale = new Vector3(height * VelmoCameraAspect.CurrentAspect, height, 1);
    }
}
