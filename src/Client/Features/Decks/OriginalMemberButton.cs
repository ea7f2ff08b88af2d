namespace Velmo;

/// <summary>Lets the song's own dancers play in place of the deck. It shows their faces.</summary>
public sealed class OriginalMemberButton : Component
{
    private const float IconHeight = 64;

    [Part] private readonly SceneObject checkMark = null!;
    [Part] private readonly CustomButton button = null!;
    [Part] private readonly RectTransform iconRoot = null!;

    public bool IsCheckOn { get; private set; }

    public Action<bool>? OnChangeCheck { get; set; }

    public void SetCheckBox(bool isOn)
    {
        IsCheckOn = isOn;
        checkMark.SetActive(isOn);
    }

    public void ToggleCheckBox() => SetCheckBox(!IsCheckOn);

    /// <summary>A song without dancers of its own has no such button.</summary>
    public void SetIcon(MasterMusicDanceMembers members)
    {
        List<int> characters = DeckUtility.GetOriginalMvCharacterIds(members);
        SceneObject.SetActive(characters.Count > 0);
        foreach (int character in characters)
        {
            var icon = Templates.Create<UIPartsCharacterSmallIcon>(iconRoot.SceneObject);
            icon.Setup(character);
            icon.Transform.LocalScale = new Vector3(IconHeight / ((RectTransform)icon.Transform).Size.Y);
        }
    }

    public void RemoveIcon()
    {
        foreach (SceneObject icon in iconRoot.SceneObject.Children.ToArray()) icon.DestroyImmediate();
    }

    protected override void OnFirstFrame() => button.OnClick.Add(() =>
    {
        ToggleCheckBox();
        OnChangeCheck?.Invoke(IsCheckOn);
    });
}
