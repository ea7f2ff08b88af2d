namespace Velmo;

/// <summary>A face with the number of its place on the stage.</summary>
public sealed class DanceFormationCharacterIcon : Component
{
    [Part] private readonly UIPartsCharacterIcon icon = null!;
    [Part] private readonly CustomText numberText = null!;
    [Part] private readonly CustomButton button = null!;
    [Part] private readonly SceneObject selectingObject = null!;
    [Part] private readonly SceneObject numberObject = null!;

    public Action<DanceFormationCharacterIcon>? OnClick { get; set; }

    /// <summary>0 for an empty face.</summary>
    public int CharacterId { get => icon.CharacterId; set => icon.CharacterId = value; }

    /// <summary>Counted from 1.</summary>
    public int FormationNumber
    {
        get;
        set
        {
            field = value;
            numberText.Content = $"{value}";
        }
    }

    public bool VisibleFormationNumber { set => numberObject.SetActive(value); }

    /// <summary>Nobody can change places with themselves.</summary>
    public bool IsSelected
    {
        set
        {
            selectingObject.SetActive(value);
            button.Interactable = !value;
        }
    }

    public void OnClickIcon() => OnClick?.Invoke(this);
}
