/*
 * Shows a taken seat before the live, either as still preparing or with the chosen difficulty.
 * Setup draws the whole cell at every call and keeps the last state in IsPrepared, so that the
 * stamp moves only when a member has just become ready.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>A member before the live: ready with a difficulty, or still thinking.</summary>
public sealed class MultiLiveFinalConfirmationPlayerCell : MultiLivePlayerCellBase
{
    private const float StampTime = 0.3f;

    [Part] private readonly SceneObject preparing = null!;
    [Part] private readonly Box difficultyImage = null!;
    [Part] private readonly CustomText difficultyText = null!;

    public bool IsPrepared { get; private set; }

    /// <param name="difficulty">Such as "EXPERT"; shown when the member is ready.</param>
    public void Setup(in MultiLivePartyMember member, bool isPrepared, string difficulty)
    {
        // isNew compares with the state of the last call, so it must be worked out before
        // IsPrepared is overwritten.
        bool isTaken = IsTaken(member), isNew = isPrepared && !IsPrepared;
        IsPrepared = isPrepared;
        SceneObject.SetActive(isTaken);
        if (!isTaken) return;
        ShowMember(member, MultiLivePlayerDeckCardView.Size.Small);
        preparing.SetActive(!isPrepared);
        difficultyImage.SceneObject.SetActive(isPrepared);
        difficultyImage.Fill = (Color)ColorUtility.GetDifficultyColor(difficulty);
        difficultyText.Content = difficulty;
        // A member who was ready before is only redrawn. For a new one the stamp starts at 1.5
        // times its size and settles at 1 within 0.3 seconds.
        if (!isNew) return;
        difficultyImage.Transform.LocalScale = new Vector3(1.5f);
        difficultyImage.Transform.ScaleTo(1, StampTime).With(Ease.OutBack);
    }
}
