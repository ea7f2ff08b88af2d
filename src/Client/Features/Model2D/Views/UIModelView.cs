namespace Velmo;

/// <summary>Shows somebody beside the menus.</summary>
public sealed class UIModelView : Model2DView<ScenarioModel>
{
    /// <summary>To be applied with <see cref="UpdateLocalPosition"/>.</summary>
    public Vector2 CurrentPosition { get; set; }

    public int CharacterId { get; private set; }

    public string CostumeType { get; private set; } = "";

    public void SetUp(int characterId, string costumeType, ScenarioModel model)
    {
        (CharacterId, CostumeType) = (characterId, costumeType);
        BindModel(model);
        model.SetCharacterId(characterId);
    }

    public void UpdateLocalPosition() => RectTransform.AnchoredPosition = CurrentPosition;

    /// <summary>The view stays for the next one.</summary>
    public void DestroyModelOnly(bool isUnloadAB, bool immediate) => DestroyModel(immediate);
}
