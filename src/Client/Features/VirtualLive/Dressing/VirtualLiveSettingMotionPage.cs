/*
 * Lets the player fill a fixed row of places with movements and saves the row. Taps go to
 * MotionPlaces, which holds the working copy and says whether anything changed; if so, FindCurrent
 * redraws places and marks from it and ShowCurrent tells the screen. Reading the data again, on
 * opening or after a save, drops what was not saved.
 */
namespace Velmo;

/// <summary>The movements that the player has at hand in the hall and before it. A tap on a place and one on a movement, in any order, bring them together.</summary>
public sealed class VirtualLiveSettingMotionPage : VirtualLiveSettingPageBase
{
    [Part] private readonly AvatarMotionCell[] settingCells = null!;
    private MotionPlaces places = null!;

    public override bool CanDecide => places.IsChanged;

    protected override IReadOnlyList<AvatarKind> Kinds { get; } = [AvatarKind.Motion];

    public override void InitializeData()
    {
        base.InitializeData();
        places.Load(User.AvatarMotionFavorites ?? [], AvatarKind.Motion.Owned()?.ToHashSet() ?? []);
    }

    public override void Show()
    {
        // Has to precede base.Show, whose FindCurrent would otherwise show the earlier choice.
        places.ChooseNothing();
        base.Show();
    }

    /// <summary>Empty places are not sent.</summary>
    public override void Decide()
    {
        List<UserAvatarMotionFavorite> all = [];
        // The index goes along as num, so gaps survive: [7, 0, 9] sends 7 with 0 and 9 with 2.
        for (int i = 0; i < places.Ids.Length; i++)
            if (places.Ids[i] > 0) all.Add(new UserAvatarMotionFavorite { avatarMotionId = places.Ids[i], num = i });
        Save(new PatchUserAvatorMotionFavoriteAPI(new UserAvatarMotionFavoriteRequest { userAvatarMotionFavorites = [.. all] }));
    }

    protected override void Choose(AvatarThing thing)
    {
        if (places.ChooseMotion(thing.Id)) ShowCurrent(FindCurrent());
    }

    protected override AvatarThing? FindCurrent()
    {
        for (int i = 0; i < settingCells.Length; i++) settingCells[i].Setup(places.Ids[i], isSelected: i == places.Chosen);
        foreach (AvatarThing each in Datas)
        {
            each.IsTicked = places.Ids.Contains(each.Id);
            // With a place chosen, the mark is on that cell instead, so the list has none.
            each.IsSelected = places.Chosen < 0 && each.Id == places.Motion;
        }

        return Datas.FirstOrDefault(it => it.Id == places.Motion);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        places = new MotionPlaces(settingCells.Length);
        for (int i = 0; i < settingCells.Length; i++)
        {
            // A copy for each pass: closures over i would share its final value,
            // settingCells.Length.
            int place = i;
            settingCells[i].OnClick = () =>
            {
                if (places.ChoosePlace(place)) ShowCurrent(FindCurrent());
            };
        }
    }
}
