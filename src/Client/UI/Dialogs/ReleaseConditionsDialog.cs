namespace Velmo;

/// <summary>Tells what must be done to unlock something.</summary>
public sealed class ReleaseConditionsDialog : Common1ButtonDialog
{
    [Part] private readonly CustomText nameLabel = null!;
    [Part] private readonly CustomText conditions = null!;

    public void Setup(string nameText, string conditionsText) => (nameLabel.Content, conditions.Content) = (nameText, conditionsText);
}
