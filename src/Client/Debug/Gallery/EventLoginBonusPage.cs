namespace Velmo;

/// <summary>A short calendar, then a long one.</summary>
public sealed class EventLoginBonusPage : LoginBonusPage
{
    protected override UserLoginBonus[] Bonuses => [Limited(Season, 7), Limited(Diary, 20)];
}
