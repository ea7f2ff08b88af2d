/*
 * Keeps the two lists of the screen and handles taps on their entries. ShowEpisodes stores where
 * its entries come from and fills the episode list; a story with visits begins with ShowVisits,
 * from which OpenVisit leads to the episodes of one visit. Each Fill finds the next unread entry
 * anew, which marks a cell and decides where the episode list opens. A tapped episode leads to its
 * conditions, or through a question to PlayScenario.
 */
namespace Velmo;

/// <content>The list of episodes, and the one of visits, each of which is such a list.</content>
public sealed partial class ScreenLayerStorySelect
{
    [Part] private readonly ListView listView = null!;
    [Part] private readonly ListView velmolistView = null!;
    [Part] private readonly SceneObject storyListObject = null!;
    [Part] private readonly SceneObject storyVelmoListObject = null!;

    /// <summary>Brings the list that is shown.</summary>
    private Func<StorySelectCell.ViewData[]?> source = static () => null;

    /// <summary>Where reading goes on; −1 when all is read.</summary>
    private int next;

    /// <summary>Shows the same list as the player's data have it now, in the order in which it is read.</summary>
    public void RefreshStoryList() => Fill(listView, [.. (source() ?? []).OrderBy(static entry => entry.StoryEpisode?.EpisodeNo)]);

    /// <summary>All that is still missing.</summary>
    private static void ShowConditions(StorySelectCell.ViewData data)
    {
        // The caller has made sure that there is an episode.
        if (MasterDataManager.Instance.GetMasterReleaseCondition(data.StoryEpisode!.ReleaseConditionId) is not { } condition) return;
        CustomText? message = Manager.Show1ButtonDialog<Common1ButtonDialog>("WORD_RELEASE_CONDITION", "", "WORD_OK")?.MessageBodyText;
        if (message is null) return;
        message.UseWordingKey = false;
        // The second condition counts only if the extension both says there are several and
        // carries its data.
        MasterReleaseCondition[] all = data.Extension is { IsMultipleConditions: true, MasterReleaseConditionData: { } other } ? [condition, other] : [condition];
        MasterReleaseCondition[] missing = [.. all.Where(static it => UserDataManager.Instance.GetReleaseCondition(it.id) is null)];
        // When the player's data hold every condition already, all are listed, so that the message
        // is not empty.
        message.Content = string.Join('\n', (missing.Length > 0 ? missing : all).Select(static it => it.sentence));
    }

    private void ShowVisits()
    {
        storyListObject.SetActive(false);
        storyVelmoListObject.SetActive(true);
        // Set before Fill, so that the cells it creates get their handler.
        velmolistView.OnInstantiate = cell => ((StorySelectCell)cell).OnClickCell = OpenVisit;
        Fill(velmolistView, storySeletable.CreateStoryList()!);
    }

    /// <summary>From here the way back leads to the visits.</summary>
    private void OpenVisit(StorySelectCell visit)
    {
        UnitEpisodeCategoryType host = visit.Data.Extension.EpisodeCategoryType;
        // The function remembers the host, so a refresh after reading brings the same visit's
        // episodes again.
        ShowEpisodes(() => storySeletable.CreateStoryList(host));
        Manager.OnBackUIScreenOverride = _ => ShowVisits();
    }

    private void ShowEpisodes(Func<StorySelectCell.ViewData[]?> episodes)
    {
        source = episodes;
        storyListObject.SetActive(true);
        storyVelmoListObject.SetActive(false);
        listView.OnInstantiate = cell => ((StorySelectCell)cell).OnClickCell = OnClickCell;
        RefreshStoryList();
        // Follows the refresh, because that sets next; when all is read, −1 becomes 0 and the list
        // opens at its start.
        listView.SetContentFirstIndex(Math.Max(0, next));
    }

    private void Fill(ListView list, StorySelectCell.ViewData[] entries)
    {
        // The lowest episode number among the unread wins, not the first place in the list. With
        // episodes 1, 2 and 3, of which only 1 is read, next is 1, the index of episode 2.
        next = Array.IndexOf(entries, entries.Where(static entry => entry.IsUnread).MinBy(static entry => entry.StoryEpisode!.EpisodeNo));
        list.Fill(entries, (StorySelectCell cell, StorySelectCell.ViewData entry) =>
        {
            cell.Setup(entry, masterNewIcon);
            cell.IsNext = next >= 0 && entry == entries[next];
        });
    }

    private void OnClickCell(StorySelectCell cell)
    {
        StorySelectCell.ViewData data = cell.Data;
        // Entries without an episode or a status don't react.
        if (data.StoryEpisode is not { } episode || data.EpisodeStatus is not { } status) return;
        if (status.Status == EpisodeStatus.can_not_read)
        {
            ShowConditions(data);
            return;
        }

        StoryReadConfirmDialog.Ask(
            episode.ScenarioId ?? "", data.ScenarioBundleName, data.ScenarioVoiceBundleName, withVoice => PlayScenario(data, withVoice));
    }
}
