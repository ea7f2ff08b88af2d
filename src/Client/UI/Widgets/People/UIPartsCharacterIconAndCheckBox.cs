/*
 * Joins a character's face with a check box and a background that is visible only while ticked.
 * Check drives both parts, and a click flips it.
 */
namespace Velmo.UI;

/// <summary>A character that can be ticked.</summary>
public sealed class UIPartsCharacterIconAndCheckBox : Component
{
    [Part] private readonly UIPartsCharacterIcon icon = null!;
    [Part] private readonly UIPartsCheckBox checkBox = null!;
    [Part] private readonly Graphic characterBg = null!;

    public UIPartsCharacterIcon Icon => icon;

    public UIPartsCheckBox CheckBox => checkBox;

    public bool Check
    {
        get;
        set
        {
            field = value;
            checkBox.Check = value;
            characterBg.SceneObject.SetActive(value);
        }
    }

    /// <summary>A template says it before there is a picture.</summary>
    public int CharacterId
    {
        get;
        set
        {
            field = value;
            // The id may be set before the parts are bound; it then waits in the field until
            // OnCreated hands it to the icon.
            if (icon is not null) icon.CharacterId = value;
        }
    }

    /// <summary>
    /// Goes through the setter, so box and background change together.
    /// </summary>
    public void OnClickButton() => Check = !Check;

    protected override void OnCreated() => icon.CharacterId = CharacterId;
}
