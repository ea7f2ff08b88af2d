using System.Globalization;

namespace Velmo.Server;

/// <summary>
/// Who is in town, and where. After each cleared live and with each new day the town has moved on: other scenes, and one more talk that the
/// player has not heard, for as long as there are any. What they have not heard waits for them. Who buys something sees it in use.
/// </summary>
internal sealed class TownScenes(Ledger ledger, CachedMaserDataAll tables, Player player, Func<int, int> dice)
{
    /// <summary>In one area.</summary>
    private const int MostPeople = 12;

    /// <summary>Talks that wait for a new player.</summary>
    private const int FirstNews = 2;

    /// <summary>The harbour is where everybody meets.</summary>
    private const int MeetingPlace = 1;

    private readonly HashSet<int> busy = [];
    private readonly HashSet<MasterActionSet> chosen = [];
    private readonly Dictionary<int, int> crowds = [];

    private UserArea[] OpenAreas => [.. player.Data.userAreas!.Where(static area => area.userAreaStatus?.status == UserAreaStatus.AREA_STATUS_RELEASED)];

    public void BeginDay(int today)
    {
        (int day, HashSet<int> heard) = Recall();
        if (day != today) MoveOn(today, heard, isFirst: day == 0);
    }

    public void MoveOn()
    {
        (int day, HashSet<int> heard) = Recall();
        MoveOn(day, heard, isFirst: false);
    }

    /// <summary>Somebody comes to use what has just been bought.</summary>
    public void ShowUse(int areaItem)
    {
        (int day, HashSet<int> heard) = Recall();
        MoveOn(day, heard, isFirst: false, MasterActionSet.TypeOfUse(areaItem));
    }

    /// <summary>A place that has come with new tables waits for its people.</summary>
    public void FillNewPlaces()
    {
        if (OpenAreas.Any(area => area.actionSets is null or [] && tables.actionSets!.Values.Any(scene => scene.areaId == area.areaId))) MoveOn();
    }

    /// <param name="use">What is to be seen for once, instead of news.</param>
    private void MoveOn(int day, HashSet<int> heard, bool isFirst, string? use = null)
    {
        UserArea[] open = OpenAreas;
        int heardBefore = heard.Count;
        HashSet<int> before = [.. open.SelectMany(static area => area.actionSets ?? []).Select(static own => own.id)];
        int[] unheard = [.. open.SelectMany(static area => area.actionSets ?? []).Where(static own => own.status == UserActionSet.ACTION_SET_STATUS_UNREAD).Select(static own => own.id)];
        heard.UnionWith(before.Except(unheard).Where(id => tables.actionSets!.GetValueOrDefault(id) is { scenarioId.Length: > 0 }));

        var shuffle = new Random(dice(int.MaxValue));
        MasterActionSet[] all = [.. ScenesOf(open).OrderBy(_ => shuffle.Next())];
        ILookup<bool, MasterActionSet> news = all.ToLookup(scene => scene.scenarioId is { Length: > 0 } && !heard.Contains(scene.id));
        foreach (MasterActionSet scene in all.Where(scene => IsOfTownspeople(scene) || unheard.Contains(scene.id))) Take(scene);
        if (use is null) AddNews(news[true].Except(chosen), isFirst);
        else _ = all.Any(scene => scene.actionSetType == use && Take(scene));
        Fill([.. news[false].OrderBy(scene => before.Contains(scene.id)).ThenBy(static scene => scene.areaId != MeetingPlace)]);

        foreach (UserArea area in player.Data.userAreas!)
        {
            area.actionSets =
            [
                .. chosen.Where(scene => scene.areaId == area.areaId).OrderBy(static scene => scene.id).Select(scene => new UserActionSet(
                    scene.id, news[true].Contains(scene) ? UserActionSet.ACTION_SET_STATUS_UNREAD : UserActionSet.ACTION_SET_STATUS_ALREADY_READ)),
            ];
        }

        if (player.Town?.Day != day || heard.Count > heardBefore) Remember(day, heard);
    }

    /// <summary>All that can take place there: nobody uses what the player has not bought.</summary>
    private IEnumerable<MasterActionSet> ScenesOf(UserArea[] open)
    {
        HashSet<int> areas = [.. open.Select(static area => area.areaId)];
        IEnumerable<int> bought = open.SelectMany(static area => area.areaItems ?? []).Select(static own => own.areaItemId);
        HashSet<string?> missing = [.. tables.areaItems!.Keys.Except(bought).Select(MasterActionSet.TypeOfUse)];
        return tables.actionSets!.Values.Where(scene => areas.Contains(scene.areaId) && !missing.Contains(scene.actionSetType));
    }

    /// <summary>First somebody for each place of the town, then whoever finds room. The Velmo worlds have people of their own.</summary>
    private void Fill(MasterActionSet[] scenes)
    {
        bool IsInTown(MasterActionSet scene) => tables.areas!.GetValueOrDefault(scene.areaId)?.areaType != MasterArea.AREA_TYPE_SPIRIT;
        foreach (IGrouping<int, MasterActionSet> place in scenes.Where(IsInTown).GroupBy(static scene => scene.areaId)) _ = place.Any(Take);
        foreach (MasterActionSet scene in scenes) Take(scene);
    }

    /// <summary>A new player meets somebody of their own deck first, where the town begins.</summary>
    private void AddNews(IEnumerable<MasterActionSet> news, bool isFirst)
    {
        int added = 0;
        if (isFirst) news = news.OrderBy(scene => scene.areaId != MeetingPlace || !IsInDeck(scene));
        foreach (MasterActionSet scene in news)
            if (added < (isFirst ? FirstNews : 1) && Take(scene)) added++;
    }

    /// <summary>Nobody is in two places, and no place is too small.</summary>
    private bool Take(MasterActionSet scene)
    {
        int[] people = scene.characterIds ?? [];
        int there = crowds.GetValueOrDefault(scene.areaId);
        if (chosen.Contains(scene) || there + people.Length > MostPeople || (!IsOfTownspeople(scene) && people.Any(busy.Contains))) return false;
        chosen.Add(scene);
        crowds[scene.areaId] = there + people.Length;
        busy.UnionWith(people);
        return true;
    }

    /// <summary>Shops are always open. Those who keep them may look alike in two areas.</summary>
    private bool IsOfTownspeople(MasterActionSet scene) => scene.characterIds is { Length: > 0 } people
        && people.All(person => tables.character2ds!.GetValueOrDefault(person)?.characterType == MasterCharacter2D.CHARATER_TYPE_MOB);

    /// <summary>Talks name people as they look, decks name cards.</summary>
    private bool IsInDeck(MasterActionSet scene) => scene.characterIds is [var first, ..] && tables.character2ds!.GetValueOrDefault(first) is { } person
        && player.Data.userDecks!.FirstOrDefault(deck => deck.deckId == player.Gamedata.deck)?.Cards().Any(card => tables.cards!.GetValueOrDefault(card)?.characterId == person.characterId) == true;

    /// <summary>Day 0 is that of somebody who has never been here.</summary>
    private (int Day, HashSet<int> Heard) Recall()
    {
        if (player.Town is { } known) return known;
        var rows = ledger.Read(static row => (row.GetInt32(0), row.GetString(1)), "SELECT day, heard FROM town WHERE player = $player", ("$player", player.Id));
        (int Day, HashSet<int> Heard) town = rows is [var (day, heard)]
            ? (day, [.. heard.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static id => int.Parse(id, CultureInfo.InvariantCulture))])
            : (0, []);
        player.Town = town;
        return town;
    }

    private void Remember(int day, HashSet<int> heard)
    {
        player.Town = (day, heard);
        ledger.Run(
            "REPLACE INTO town VALUES ($player, $day, $heard)",
            ("$player", player.Id), ("$day", day), ("$heard", string.Join(' ', heard.Order().Select(static id => id.ToString(CultureInfo.InvariantCulture)))));
    }
}
