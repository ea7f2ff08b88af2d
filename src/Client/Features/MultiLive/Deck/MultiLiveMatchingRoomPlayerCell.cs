using Velmo.Multiplay;

namespace Velmo;

/// <summary>A seat on deck. As long as it is free, or whoever has it still looks at a result, three notes hop there.</summary>
public sealed class MultiLiveMatchingRoomPlayerCell : MultiLivePlayerCellBase
{
    private const float ArrivalTime = 0.45f;

    /// <summary>Each seat has a string, and each string a note.</summary>
    private static readonly int[] Strings = [0, 2, 3, 5, 7];

    [Part] private readonly SceneObject waiting = null!;
    [Part] private readonly SceneObject inResult = null!;
    [Part] private readonly SceneObject plate = null!;
    [Part] private readonly SceneObject freeText = null!;
    [Part] private readonly SceneObject frame = null!;
    private string? shownUser = "";

    /// <summary>From its upper edge to its string.</summary>
    private const float Height = 536;

    /// <param name="isWatched">The screen stands already: whoever comes now is seen coming.</param>
    /// <param name="extraHeight">Of a tall window.</param>
    /// <returns>Whether somebody has just sat down here.</returns>
    public bool Setup(in MultiLivePartyMember member, bool isWatched, float extraHeight)
    {
        bool isTaken = IsTaken(member), isNew = isTaken && member.UserId != shownUser;
        bool isAway = isTaken && MultiLiveMatchingController.Instance.GetPlayerStatus(member.UserId) == MultiLivePlayerProperty.Status.Result;
        shownUser = member.UserId;
        ((RectTransform)Transform).Size = ((RectTransform)Transform).Size with { Y = Height + extraHeight };
        ShowMember(member, MultiLivePlayerDeckCardView.Size.Large, extraHeight);
        waiting.SetActive(!isTaken || isAway);
        inResult.SetActive(isAway);
        freeText.SetActive(!isTaken);
        plate.SetActive(isTaken);
        frame.SetActive(isTaken);
        if (isNew && isWatched) Arrive(member.Index);
        return isNew;
    }

    private void Arrive(int seat)
    {
        SoundManager.Instance.PlaySEOneShot($"SE_SCALE_{Strings.ElementAtOrDefault(seat)}");
        Transform.LocalScale = new Vector3(0.7f);
        Transform.ScaleTo(1, ArrivalTime).With(Ease.OutBack).On(this);
    }
}
