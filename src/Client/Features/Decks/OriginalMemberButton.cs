/*
 * A check box with a row of character icons. A click flips the state first and then reports the
 * new value through OnChangeCheck. SetCheckBox and ToggleCheckBox change state and mark without
 * that report, so a caller can set them without hearing its own change.
 */
namespace Velmo;

/// <summary>Lets the song's own dancers play in place of the deck. It shows their faces.</summary>
public sealed class OriginalMemberButton : Component
{
    private const float IconSize = 56;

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

    /// <summary>Without a cast the button is not there.</summary>
    public void SetIcon(MasterMusicDanceMembers? members)
    {
        // ToArray copies the children first, because destroying them changes the collection that
        // the loop would be walking through.
        foreach (SceneObject icon in iconRoot.SceneObject.Children.ToArray()) icon.DestroyImmediate();
        List<int> characters = members is null ? [] : DeckUtility.GetOriginalMvCharacterIds(members);
        // No members and an empty list of ids both hide the whole button; IsCheckOn keeps its
        // value meanwhile.
        SceneObject.SetActive(characters.Count > 0);
        foreach (int character in characters)
        {
            var icon = Templates.Create<UIPartsCharacterSmallIcon>(iconRoot.SceneObject);
            icon.Setup(character);
            ((RectTransform)icon.Transform).Size = new Vector2(IconSize);
        }
    }

    protected override void OnFirstFrame() => button.OnClick.Add(() =>
    {
        ToggleCheckBox();
        OnChangeCheck?.Invoke(IsCheckOn);
    });
}
