namespace Velmo;

/// <summary>Tells what must be done to unlock something.</summary>
public class ReleaseConditionsDialog : Common1ButtonDialog
{
    [Part] protected readonly CustomText conditions = null!;
    [Part] private readonly CustomText nameLabel = null!;

    public void Setup(string nameText, string conditionsText) => (nameLabel.Content, conditions.Content) = (nameText, conditionsText);
}
