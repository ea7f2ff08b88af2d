namespace Velmo;

/// <summary>The second evening of a new player.</summary>
public sealed class BeginnerLoginBonusPage : LoginBonusPage
{
    protected override UserLoginBonus[] Bonuses => [Beginner(2)];
}
