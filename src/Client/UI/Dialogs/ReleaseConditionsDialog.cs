namespace Velmo;

/// <summary>Tells what must be done to unlock something.</summary>
public class ReleaseConditionsDialog : Common1ButtonDialog
{
    [Part] protected readonly CustomText conditions = null!;
    [Part] private readonly CustomText nameLabel = null!;

    /// <param name="nameText">When it is empty, the conditions have its place, too.</param>
    public void Setup(string nameText, string conditionsText)
    {
        (nameLabel.Content, conditions.Content) = (nameText, conditionsText);
        if (nameText.Length == 0) conditions.RectTransform.OffsetMax = nameLabel.RectTransform.OffsetMax;
    }
}
