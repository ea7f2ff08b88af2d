namespace Velmo;

/// <summary>Everything that one day can bring.</summary>
public sealed class LoginBonusPlayerPage : LoginBonusPage
{
    protected override UserLoginBonus[] Bonuses => [Normal(4), Limited(Season, 7), Beginner(2), Limited(Diary, 20)];
}
