namespace Velmo;

/// <summary>Somebody on a stage: how tall they are, their skin, their place in the formation, and all that swings on them.</summary>
public sealed class CharacterModel : Component
{
    private List<SpringManager>? springManagers;
    private Color defaultSkinColor, shadow1SkinColor, shadow2SkinColor;

    /// <summary>In metres. The models themselves are one metre tall.</summary>
    public float Height { get; private set; }

    /// <summary>How far heels lift the body.</summary>
    public float HeelOffset { get; private set; }

    /// <summary>The place in the formation, from 0.</summary>
    public int FormationId { get; private set; }

    /// <summary>What carries the size.</summary>
    public SceneObject PositionNote { get; set; } = null!;

    private List<SpringManager> SpringManagers => springManagers is { Count: > 0 } ? springManagers : springManagers = this.GetComponentsInChildren<SpringManager>();

    public void Setup(float height)
    {
        PositionNote = SceneObject.FindDeep("Position") is { ActiveInHierarchy: true } found ? found : SceneObject;
        PositionNote.Transform.LocalScale = new Vector3(height);
        Height = height;
        springManagers = null;
    }

    public void SetupHeelOffset()
    {
        if (SceneObject.FindDeep("PositionOffset") is not { } lifted || SceneObject.FindDeep("OffsetValue") is not { } value) return;
        lifted.Transform.LocalPosition = value.Transform.LocalPosition;
        HeelOffset = value.Transform.LocalPosition.Y;
    }

    public void SetupSkin(Color defaultSkinColor, Color shadow1SkinColor, Color shadow2SkinColor)
    {
        (this.defaultSkinColor, this.shadow1SkinColor, this.shadow2SkinColor) = (defaultSkinColor, shadow1SkinColor, shadow2SkinColor);
        UpdateSkin();
    }

    /// <summary>Also colours what was hung on since.</summary>
    public void UpdateSkin()
    {
        foreach (ShaderValues values in ValuesOfAll())
        {
            values.Set(ShaderPropertyID.DEFAULT_SKIN_COLOR_ID, defaultSkinColor);
            values.Set(ShaderPropertyID.SHADOW1_SKIN_COLOR_ID, shadow1SkinColor);
            values.Set(ShaderPropertyID.SHADOW2_SKIN_COLOR_ID, shadow2SkinColor);
        }
    }

    /// <param name="formationId">The place in the formation, from 0, whose lights shine on this person.</param>
    public void SetupFormation(int formationId)
    {
        FormationId = formationId;
        UpdateFormation();
    }

    public void UpdateFormation()
    {
        foreach (ShaderValues values in ValuesOfAll()) values.Set(ShaderPropertyID.CHARACTER_ID, FormationId);
    }

    /// <summary>Hair and hems hang still, wherever the body is now.</summary>
    public void ResetSpringBone() => SpringManagers.ForEach(static manager => manager.Reset());

    public void PauseSpringBone(bool isPaused) => SpringManagers.ForEach(manager => manager.IsPaused = isPaused);

    private IEnumerable<ShaderValues> ValuesOfAll() => this.GetComponentsInChildren<Renderer>().Select(static renderer => renderer.Values ??= new ShaderValues());
}
