namespace Velmo;

/// <summary>Tells what must be done to unlock something, and offers to go there.</summary>
public abstract class ReleaseConditions2ButtonDialogBase : Common2ButtonDialog
{
    [Part] protected readonly CustomText conditions = null!;
    [Part] private readonly CustomText nameLabel = null!;

    public void Setup(string nameText, string conditionsText) => (nameLabel.Content, conditions.Content) = (nameText, conditionsText);
}
