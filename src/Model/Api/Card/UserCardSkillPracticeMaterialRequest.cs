namespace Velmo;

/// <summary>Trains a card's skill with materials.</summary>
[MessagePackObject(true)]
public sealed class UserCardSkillPracticeMaterialRequest
{
    public UserResource[]? costs;
}
