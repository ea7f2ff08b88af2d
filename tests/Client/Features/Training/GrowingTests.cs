/*
 * Takes cards through practice, skill practice, master lessons and special training against a
 * served game, and checks that a failed request costs nothing and that the next try works. The
 * tests that break a request share one path: OpenScreen, a choice, FailOnce, a confirmation,
 * Accept for the error dialog, and then the confirmation again. FailOnce must come before the
 * confirming tap, and Accept right after it. What the player owns is read from UserDataManager,
 * and what was sent is read from the log that TakeLog empties.
 */
using Velmo.Server;

namespace Velmo.Client.Tests;

/// <summary>Cards that grow, in front of the real server.</summary>
public sealed class GrowingTests : ServedTest
{
    private static UserDataManager User => UserDataManager.Instance;

    private static ScreenManager Manager => ScreenManager.Instance;

    [Fact]
    public void Tickets_raise_a_level_once_also_when_the_first_try_fails()
    {
        using PlayedGame game = OpenScreen(MenuScreenType.PracticeItemSelect);
        UserCard before = Card(game);
        int[] tickets = Tickets();
        Choose(game, "tickets", 3, 1);
        string preview = TextOf(game, "numberAfterText");
        TakeLog();

        FailOnce("POST");
        Decide(game, "Practise");
        Accept(game);
        // After the failure neither experience nor tickets have changed, and the choice is still 3
        // and 1, so the second try needs no new one.
        Assert.Equal((before.totalExp, true), (User.GetCard(before.cardId)!.totalExp, tickets.SequenceEqual(Tickets())));
        Assert.Equal("3 1", string.Join(' ', game.FindAll<PracticeItemList>().First().Costs.Select(static cost => cost.quantity)));

        Decide(game, "Practise");
        game.Until(static () => IsPlaying(MenuScreenType.PracticeResult));
        // Both tries are in the log, the failed one too. The doubled braces give a literal {me}.
        Assert.Equal(2, TakeLog().Count(call => call == $"POST user/{{me}}/card/{before.cardId}/practice-ticket"));
        Assert.Equal([tickets[0] - 3, tickets[1] - 1, tickets[2]], Tickets());

        game.Tap();
        Assert.StartsWith(preview.Split('/')[0], TextOf(game, "cardLvText"), StringComparison.Ordinal);
        game.Tap();
        game.Until(static () => !Manager.IsActiveScreen(MenuScreenType.PracticeResult));
        Assert.Equal(User.GetCard(before.cardId)!.level.ToString(), Plain(TextOf(game, "numberBeforeText")).Split('/')[0]);
        Assert.Empty(game.FindAll<PracticeItemList>().First().Costs);
    }

    [Fact]
    public void Another_page_of_skill_practice_begins_with_nothing_chosen()
    {
        using PlayedGame game = OpenScreen(MenuScreenType.SkillPracticeItemSelect);
        UserCard before = Card(game);
        // One material is chosen, then the other tab is opened and this one again; going there and
        // back must empty the choice.
        Choose(game, "materials", 1);
        game.Tap("Lesson tickets");
        game.Tap("Notes and scores");
        Assert.Empty(game.FindAll<PracticeItemList>().First(static it => it.SceneObject.Name == "materials").Costs);

        Choose(game, "materials", 1, 1);
        FailOnce("POST");
        Decide(game, "Practise");
        Accept(game);
        Assert.Equal(before.totalSkillExp, User.GetCard(before.cardId)!.totalSkillExp);
        Decide(game, "Practise");
        game.Until(static () => IsPlaying(MenuScreenType.SkillPracticeResult));
        Assert.Contains($"POST user/{{me}}/card/{before.cardId}/material", TakeLog());
        // The two chosen materials give 120 together. The old record still holds the old sum, so
        // the reply brings a new record and does not change that one.
        Assert.Equal(before.totalSkillExp + 120, User.GetCard(before.cardId)!.totalSkillExp);
    }

    [Fact]
    public void A_lesson_shows_the_old_rank_until_it_has_been_taken()
    {
        using PlayedGame game = OpenScreen(MenuScreenType.MasterLesson);
        UserCard before = Card(game);
        int rank = before.masterRank;
        game.FindAll<MasterLessonMaterialCell>().First().GetComponent<CustomButton>()!.OnClick.Invoke();
        FailOnce("POST");
        Decide(game, "Take the lesson");
        Accept(game);
        Assert.Equal(rank, User.GetCard(before.cardId)!.masterRank);
        TakeLog();
        Decide(game, "Take the lesson");
        game.Until(static () => IsPlaying(MenuScreenType.MasterLessonResult));
        Assert.Contains(TakeLog(), call => call.StartsWith($"POST user/{{me}}/card/{before.cardId}/master-lesson-cost/", StringComparison.Ordinal));
        Assert.Equal(rank + 1, User.GetCard(before.cardId)!.masterRank);
        // The data has the new rank already, while the number on the screen stays at the old one
        // until the result has been tapped away.
        Assert.Equal($"{rank}", TextOf(game, "numberBeforeText"));

        // The number of taps needed is not fixed here, so it taps until the result is gone, five
        // times at most.
        for (int taps = 0; Manager.IsActiveScreen(MenuScreenType.MasterLessonResult) && taps < 5; taps++)
        {
            game.Tap();
            game.Wait(1);
        }

        Assert.Equal($"{rank + 1}", TextOf(game, "numberBeforeText"));
    }

    [Fact]
    public void Training_changes_the_card_in_the_list_and_moves_it_to_the_end()
    {
        using PlayedGame game = OpenScreen(MenuScreenType.PracticeCardSelect);
        game.Tap("Special training");
        CardList list = game.FindAll<CardList>().Single();
        CardThumbnailViewDataBase card = list.CellDataList.First(static it => !it.IsTraining && it.Lv == it.MasterCardRarity!.maxLevel);
        Assert.All(list.CellDataList, static it => Assert.True(it.MasterCardRarity!.ValidSpecialTraining));
        list.OnClickCell!(card);
        game.UntilSeen("Highest level");
        game.Until(static () => Manager.SceneObject.GetComponentInChildren<SpecialTrainingConfirmDialog>()!.CurrentState == DialogState.Show);
        FailOnce("PUT");
        game.Tap("Train");
        Accept(game);
        Assert.NotEqual(UserCard.SPECIAL_TRAINING_DONE, User.GetCard(card.CardId)!.specialTrainingStatus);
        game.Tap("Train");
        game.Until(() => User.GetCard(card.CardId)!.specialTrainingStatus == UserCard.SPECIAL_TRAINING_DONE);
        Assert.Contains($"PUT user/{{me}}/card/{card.CardId}?behavior=special_training", TakeLog());
        game.Until(() => list.CellDataList.First(it => it.CardId == card.CardId).IsTraining);
        // OrderBy keeps the order of equals and puts false before true. A list equal to its own
        // sorting thus has the trained cards at the end, whatever order the rest has.
        Assert.Equal(list.CellDataList.OrderBy(static it => it.IsTraining).Select(static it => it.CardId), list.CellDataList.Select(static it => it.CardId));

        // Once is enough, however rich the player is.
        foreach (UserMaterial material in User.MaterialList!) material.quantity = 999;
        list.OnClickCell!(list.CellDataList.First(it => it.CardId == card.CardId));
        // Last, because the first dialog may still be in the scene. Full stocks rule out missing
        // materials as the reason for the disabled button.
        Assert.False(Manager.SceneObject.GetComponentsInChildren<SpecialTrainingConfirmDialog>().Last()
            .GetComponentsInChildren<CustomButton>().Single(static it => it.Name == "positiveButton").Enabled);
        game.TakeErrors(); // Small content has nothing for the show.
    }

    [Fact]
    public void The_way_back_leads_to_the_same_tab_and_a_card_seen_before_has_its_picture()
    {
        using PlayedGame game = OpenScreen(MenuScreenType.PracticeCardSelect);
        game.Tap(WordingManager.Get("WORD_MASTER_LESSON_NL"));
        CardThumbnailViewDataBase card = game.FindAll<CardList>().Single().CellDataList[0];
        // The second visit finds the picture already loaded once; its texture must be alive then
        // too, and not one that was released on leaving.
        for (int visit = 0; visit < 2; visit++)
        {
            game.FindAll<CardList>().Single().OnClickCell!(card);
            game.Until(static () => IsPlaying(MenuScreenType.MasterLesson));
            game.Until(static () => !AssetManager.Instance.IsActive);
            Assert.True(game.FindAll<CardCutOut>().Single().GetComponent<ShapeGraphic>()!.Picture?.Texture.IsAlive());
            Manager.BackUIScreen();
            game.Until(static () => IsPlaying(MenuScreenType.PracticeCardSelect));
            game.Wait(0.5);
        }
    }

    [Fact]
    public void Ten_rounds_leave_as_much_behind_as_two()
    {
        using PlayedGame game = OpenScreen(MenuScreenType.PracticeCardSelect);
        CardThumbnailViewDataBase card = game.FindAll<CardList>().Single().CellDataList.Last(static it => it.Lv == 1);
        AliveThings after2 = default;
        for (int round = 1; round <= 10; round++)
        {
            game.FindAll<CardList>().Single().OnClickCell!(card);
            game.Until(static () => IsPlaying(MenuScreenType.PracticeItemSelect));
            Choose(game, "tickets", 1);
            Decide(game, "Practise");
            game.Until(static () => IsPlaying(MenuScreenType.PracticeResult));
            game.Tap();
            game.Tap();
            game.Until(static () => !Manager.IsActiveScreen(MenuScreenType.PracticeResult));
            Manager.BackUIScreen();
            game.Until(static () => IsPlaying(MenuScreenType.PracticeCardSelect));
            game.Wait(0.5);
            // The first count comes after two rounds, so that what is loaded once and kept does
            // not look like growth.
            if (round == 2) after2 = Count();
        }

        AliveThings.CheckNoGrowth(after2, Count());

        AliveThings Count()
        {
            // The large picture of the card must have been released on the way back, before
            // anything is counted.
            Assert.False(AssetManager.Instance.Exists(AssetBundleNames.GetMemberCutOutName(card.MasterCard!.assetbundleName)));
            return AliveThings.In(game);
        }
    }

    /// <summary>
    /// The pattern fits whatever card request with this verb comes first, and Times = 1 lets the
    /// second try through.
    /// </summary>
    private void FailOnce(string verb) => Faults.Set($"{verb} user/*/card/*", new Fault { Status = 500, Times = 1 });

    /// <summary>Reads what has gone wrong.</summary>
    private static void Accept(PlayedGame game)
    {
        // The pause lets the dialog open before the tap; waiting for its end keeps the next tap
        // from landing on it.
        game.Until(() => game.FindAll<Common1ButtonDialog>().Any());
        game.Wait(0.3);
        game.Tap("OK");
        game.Until(() => !game.FindAll<Common1ButtonDialog>().Any());
        game.TakeErrors();
    }

    private PlayedGame OpenScreen(MenuScreenType screen)
    {
        PlayedGame game = Open($"{screen}");
        game.Until(() => IsPlaying(screen));
        return game;
    }

    private static bool IsPlaying(MenuScreenType screen) =>
        Manager.IsActiveScreen(screen) && Manager.GetLayerComponent<ScreenLayer>(screen)!.ScreenLayerState == ScreenLayer.State.Playing;

    /// <summary>The card on the screen.</summary>
    private static UserCard Card(PlayedGame game) => User.GetCard(game.FindAll<PracticeHeader>().Select(static header =>
    {
        // The header shows only a name, so the id is found by comparing it with the prefix of the
        // master cards; with equal prefixes the first in the table counts.
        string name = header.SceneObject.GetComponentInChildren<CustomText>()!.Content;
        return MasterDataManager.Instance.Data.cards!.Values.First(card => card.prefix == name).id;
    }).First())!;

    /// <summary>
    /// A new array each time, so an earlier one keeps the old quantities for comparison.
    /// </summary>
    private static int[] Tickets() => [.. User.PracticeTicketList!.userPracticeTickets!.Select(static ticket => ticket.quantity)];

    /// <summary>
    /// counts[i] belongs to cell i: 3, 1 presses the first cell three times and the second once.
    /// There must be at least as many cells as counts.
    /// </summary>
    private static void Choose(PlayedGame game, string list, params int[] counts)
    {
        UIPartsSelectNumberItemCell[] cells =
            [.. game.FindAll<PracticeItemList>().First(it => it.SceneObject.Name == list).SceneObject.GetComponentsInChildren<UIPartsSelectNumberItemCell>()];
        for (int i = 0; i < counts.Length; i++)
            for (int count = 0; count < counts[i]; count++) cells[i].OnClickIncrement();
        game.Wait(0.5);
    }

    private static void Decide(PlayedGame game, string button)
    {
        game.Tap(button);
        game.UntilSeen("Cancel");
        game.Wait(0.3);
        game.Tap("OK");
    }

    private static string TextOf(PlayedGame game, string name) => Plain(game.FindAll<Text>().First(it => it.SceneObject.Name == name).Content);

    /// <summary>
    /// The shortest match is taken, so only each tag goes and the text between two tags stays; a
    /// greedy match would swallow it too.
    /// </summary>
    private static string Plain(string markup) => System.Text.RegularExpressions.Regex.Replace(markup, "<.*?>", "");
}
