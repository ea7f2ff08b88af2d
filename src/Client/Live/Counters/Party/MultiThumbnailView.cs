/*
 * Keeps the state of one member's face and turns it into movement. Score updates, praise and the
 * fever's start only record moments in time and the side to show; OnUpdate works out position,
 * stretch and flip from the time passed since those moments, so nothing has to be started or
 * stopped. Setup comes first, because it stores the thresholds and the resting place that the
 * later steps rely on.
 */
using System.Globalization;
using Velmo.Multiplay;

namespace Velmo;

/// <summary>
/// How a member of the party is doing: the face jumps as the combo grows, shakes when it breaks, and turns into a flame when they have done their
/// part for the fever.
/// </summary>
public sealed class MultiThumbnailView : Component
{
    /// <summary>Jumps in a whole song without a slip.</summary>
    private const int Jumps = 15;

    private const float JumpSeconds = 0.1f, JumpHeight = 0.3f, Stretch = 0.1f, PraiseEvery = 0.3f;
    private const float ShakeSeconds = 0.4f, ShakeWay = 0.2f, ShakesPerSecond = 12, FlipSeconds = 0.2f;
    private const int PraiseJumps = 3;

    [Part] private readonly Transform thumbnailRoot = null!, thumbnailTurnRoot = null!, youIcon = null!, flame = null!;
    [Part] private readonly PartyFace thumbnail = null!;
    [Part] private readonly ComboView memberCombo = null!;

    private LiveBundleBuildData data = null!;
    private Vector3 place;
    /// <summary>
    /// Resting place of the face, read once in Setup; each frame adds its offset to this, so
    /// offsets do not pile up.
    /// </summary>
    private int prevCombo;
    private float currentProgress;
    private double jumpedAt, praisedAt, brokenAt, turnedAt;
    private FeverMode reached, face;
    private bool isFeverTime;

    public string UserId { get; private set; } = "";

    private static double Now => Time.Now;

    public void Setup(in MultiLivePartyMember member, LiveBundleBuildData data)
    {
        this.data = data;
        UserId = member.UserId ?? "";
        bool isMe = UserId == UserDataManager.Instance.GamedataId.ToString(CultureInfo.InvariantCulture);
        youIcon.SetShown(isMe);
        memberCombo.SceneObject.SetActive(!isMe);
        thumbnail.FrameColor = (Color)ColorUtility.GetMultiLivePlayerColor(member.Index);
        place = thumbnailRoot.LocalPosition;
        memberCombo.Setup();
        Clear();
    }

    public void Load(in MultiLivePartyMember member) => thumbnail.Picture = PartyLooks.LoadPicture(member);

    public void Clear()
    {
        (prevCombo, currentProgress, reached, face, isFeverTime) = (0, 0, FeverMode.None, FeverMode.None, false);
        // Infinitely long ago means that every movement is over: jumps and shake give 0, and the
        // flip counts as complete.
        jumpedAt = praisedAt = brokenAt = turnedAt = double.NegativeInfinity;
        thumbnail.State = PartyFace.FaceState.Well;
        memberCombo.Clear();
        // Applies the reset pose at once instead of leaving the old one until the next frame.
        OnUpdate();
    }

    public void UpdateScore(in LiveScore score)
    {
        // A member who has left stays so until Clear, whatever scores still arrive.
        if (thumbnail.State == PartyFace.FaceState.Gone) return;
        thumbnail.State = score.life == 0 ? PartyFace.FaceState.Dead : score.life <= data.dyingLife ? PartyFace.FaceState.Dying : PartyFace.FaceState.Well;
        // Comes before the early return below, since the fever count is handled even when the
        // combo has not changed.
        UpdateFeverStatus(score);
        if (score.combo == prevCombo) return;

        memberCombo.Excute(score.combo);
        // With 600 notes a step is 40, so going from 39 to 40 raises the quotient from 0 to 1 and
        // the face jumps. Up to 15 notes the step stays 15, which also keeps the divisor from
        // being 0.
        int step = score.totalComboCount > Jumps ? score.totalComboCount / Jumps : Jumps;
        if (prevCombo / step < score.combo / step) jumpedAt = Now;
        if (score.combo < prevCombo) brokenAt = Now;
        prevCombo = score.combo;
    }

    /// <summary>Faces come back: everybody sees who plays.</summary>
    public void StartMultiLiveFeverTime()
    {
        isFeverTime = true;
        Turn(FeverMode.None);
    }

    public void PlayPraiseAction() => praisedAt = Now;

    /// <summary>The member has left.</summary>
    public void Leave()
    {
        thumbnail.State = PartyFace.FaceState.Gone;
        memberCombo.Clear();
    }

    protected override void OnUpdate()
    {
        float jump = JumpAt(jumpedAt);
        // Praise makes three jumps that begin 0, 0.3 and 0.6 seconds after it; the highest of all
        // jumps counts, so overlapping ones do not add up.
        for (int i = 0; i < PraiseJumps; i++) jump = MathF.Max(jump, JumpAt(praisedAt + i * PraiseEvery));
        float broken = (float)(Now - brokenAt), left = MathF.Max(0, 1 - broken / ShakeSeconds);
        float aside = left > 0 ? MathF.Sin(broken * ShakesPerSecond * MathF.Tau) * ShakeWay * left : 0;
        thumbnailRoot.LocalPosition = place + new Vector3(aside, JumpHeight * jump, 0);
        thumbnailRoot.LocalScale = new Vector3(1 - Stretch * jump, 1 + Stretch * jump, 1);

        float turned = Math.Clamp((float)(Now - turnedAt) / FlipSeconds, 0, 1);
        // The picture is swapped at half of the flip, when the cosine makes the face 0 wide and
        // the change cannot be seen.
        if (turned >= 0.5f) face = reached;
        thumbnailTurnRoot.LocalScale = new Vector3(MathF.Abs(MathF.Cos(MathF.PI * turned)), 1, 1);
        thumbnail.Fever = face;
        flame.SetShown(face != FeverMode.None);
    }

    /// <summary>0 on the ground, 1 at the top.</summary>
    private static float JumpAt(double start)
    {
        float way = (float)(Now - start) / JumpSeconds;
        float left = way < 1 ? 1 - way : way - 1;
        // Rises for 0.1 seconds and falls for as long: after 0.05 seconds way is 0.5, left is 0.5
        // and the height 0.75.
        return way is >= 0 and < 2 ? 1 - left * left : 0;
    }

    private void UpdateFeverStatus(in LiveScore score)
    {
        if (isFeverTime) return;
        float progress = score.totalFeverCount > 0 ? Math.Clamp((float)score.feverCount / score.totalFeverCount, 0, 1) : 0;
        if (currentProgress < data.feverProgress && progress >= data.feverProgress) Turn(FeverMode.Fever);
        // If one update passes both thresholds, this later call wins and the face flips straight
        // to the super fever.
        if (currentProgress < data.superFeverProgress && progress >= data.superFeverProgress) Turn(FeverMode.SuperFever);
        currentProgress = progress;
    }

    private void Turn(FeverMode side)
    {
        // Asking for the same side again must not restart the flip.
        if (reached == side) return;
        (reached, turnedAt) = (side, Now);
    }
}
