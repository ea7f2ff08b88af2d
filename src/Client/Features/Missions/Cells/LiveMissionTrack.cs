/*
 * Draws one reward track of a season step and reports touches on it. Show draws the rewards and
 * settles the state; ChangeState then sets pictures, sizes and parts from the state alone, so it
 * can be called by itself when nothing else changes. The two buttons take turns: receiveButton is
 * there in Achieved, longPressButton in the other states.
 */
using CellState = Velmo.LiveMissionCell.CellState;

namespace Velmo;

/// <summary>One of the two rewards at a step of a season.</summary>
public sealed class LiveMissionTrack : Component
{
    private static readonly Vector2 Raised = new(192, 246), Flat = new(182, 236);

    [Part] private readonly RectTransform rewardThumbnailRoot = null!;
    [Part] private readonly CustomImage bgImage = null!;
    [Part] private readonly CustomImage coverImage = null!;
    [Part] private readonly SceneObject[] achieved = null!;
    [Part] private readonly SceneObject receivedLabel = null!;
    [Part] private readonly SceneObject nothingText = null!;
    [Part] private readonly SceneObject lockIcon = null!;
    [Part] private readonly CustomButton receiveButton = null!;
    [Part] private readonly CustomButton longPressButton = null!;

    /// <summary>The end of its pictures' names.</summary>
    public string Picture { get; set; } = "Nomal";

    public Action? OnReceive { get; set; }

    public Action? OnLongPress { get; set; }

    public void Show(LiveMissionViewData? mission, CellState state)
    {
        int rewards = MissionRewards.Draw(mission?.Boxes ?? [], rewardThumbnailRoot, UIPartsThumbnail.Size.L);
        // Without rewards Achieved, Received and Neutral become NoItem, while Lock stays, so that
        // a track without the pass still looks locked.
        ChangeState(rewards == 0 && state != CellState.Lock ? CellState.NoItem : state);
    }

    protected override void OnCreated()
    {
        receiveButton.OnClick.Add(() => OnReceive?.Invoke());
        longPressButton.OnLongPressEvent += () => OnLongPress?.Invoke();
    }

    public void ChangeState(CellState state)
    {
        bool isRaised = state is CellState.Neutral or CellState.Lock, isTaken = state == CellState.Received;
        // Neutral with the default Picture gives "btn_missionNomal", Received gives
        // "tab_missionNomal". A new Picture shows from the next ChangeState on.
        bgImage.SpriteName = coverImage.SpriteName = (isRaised ? "btn_mission" : "tab_mission") + Picture;
        // The cover takes picture and size of the background, so that it lies exactly over it.
        bgImage.RectTransform.Size = coverImage.RectTransform.Size = isRaised ? Raised : Flat;
        coverImage.SceneObject.SetActive(isTaken || state == CellState.Lock);
        nothingText.SetActive(state == CellState.NoItem);
        lockIcon.SetActive(state == CellState.Lock);
        receivedLabel.SetActive(isTaken);
        foreach (SceneObject part in achieved) part.SetActive(state == CellState.Achieved);
        receiveButton.SceneObject.SetActive(state == CellState.Achieved);
        longPressButton.SceneObject.SetActive(state != CellState.Achieved);
    }
}
