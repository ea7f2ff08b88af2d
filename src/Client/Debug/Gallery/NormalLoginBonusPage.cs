namespace Velmo;

/// <summary>The fourth day of a week.</summary>
public sealed class NormalLoginBonusPage : LoginBonusPage
{
    protected override UserLoginBonus[] Bonuses => [Normal(4)];
}
