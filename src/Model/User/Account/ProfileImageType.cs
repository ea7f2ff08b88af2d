namespace Velmo;

/// <summary>Which picture a profile shows.</summary>
public enum ProfileImageType
{
    leader = 0,
    card_before_special_training = 1,
    card_after_special_training = 2,
}
