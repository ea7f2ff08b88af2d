using System.Globalization;
using Velmo.Multiplay;

namespace Velmo;

/// <summary>
/// A minute of a song with four others, without a room: combos grow and break, somebody runs out of life, somebody leaves, the fever is charged and
/// lasts, a skill helps and a praise falls on everybody. The first fever is a super fever.
/// </summary>
public sealed class MultiLiveCountersPage : SignedInPage
{
    private const int Song = 1, Vocal = 1, Deck = 1, Notes = 480, FeverNotes = 40;
    private const float HitEvery = 0.125f, ChargeAt = 8, FeverAt = 20, FeverEndAt = 28, SkillAt = 5, PraiseAt = 13, LostAt = 36, LeaveAt = 42, ResultAt = 54, Round = 60;

    private static readonly int[] Cards = [1, 42, 8, 9, 16];
    private static readonly string[] Names = ["Mika", "Sanna of the Lighthouse", "りんご飴", "Tomas", "W. W. W. Wellington"];

    [Part] private readonly Transform world = null!;
    [Part] private readonly LiveField field = null!;
    [Part] private readonly MultiLiveCounters counters = null!;

    private readonly LiveScore[] scores = new LiveScore[MultiLiveMultiplayConst.MAX_PLAYER];
    private MultiLiveBootData bootData = null!;
    private float time;

    protected override void OnFirstFrame()
    {
        bootData = new MultiLiveBootData(CreateParty(), Song, "expert", Vocal, Deck, [], MasterPlayLevelScore.LIVE_TYPE_MULTI_OPEN);

        // The field has units of its own, whatever the canvas does.
        world.SceneObject.SetParent(null);
        (world.Position, world.LocalScale) = (Vector3.Zero, Vector3.One);
        field.Setup(bootData.LiveSettingData);
        field.SetFade(1);
        counters.Setup(bootData, bootData.LiveSettingData);
        counters.OnLoad();
        Begin();
    }

    protected override void OnDestroyed() => world.SceneObject.DestroyImmediate();

    protected override void OnUpdate()
    {
        time += Time.DeltaTime;
        counters.OnUpdate(time);
        if (IsNow(HitEvery, 0)) Hit();
        if (IsNow(Round, SkillAt)) counters.UpdateMultiLiveSkill(1, bootData.LiveEventData.Skills[^1], time);
        if (IsNow(Round, ChargeAt)) counters.StartMultiLiveFeverCharge();
        if (IsNow(Round, PraiseAt)) counters.UpdateMultiLivePraise(MultiLiveMultiplayConst.MAX_PLAYER - 1, 54_820);
        if (IsNow(Round, FeverAt)) StartFever();
        if (IsNow(Round, FeverEndAt)) EndFever();
        if (IsNow(Round, LostAt)) counters.UpdateLife(0);
        if (IsNow(Round, LeaveAt)) counters.LeaveMultiLive(MultiLiveMultiplayConst.MAX_PLAYER - 1);
        if (IsNow(Round, ResultAt)) counters.Result(LiveResult.Clear);
        if (IsNow(Round, 0)) Begin();
    }

    private MultiLivePartyInfo CreateParty()
    {
        var party = new MultiLivePartyInfo();
        party.Reset();
        for (int i = 0; i < scores.Length; i++)
        {
            ref MultiLivePartyMember member = ref party.Members![i];
            (member.ActorNum, member.UserId, member.UserName) = (i + 1, i == 0 ? UserDataManager.Instance.GamedataId.ToString(CultureInfo.InvariantCulture) : $"{-i}", Names[i]);
            (member.CardId, member.CardSkillLv, member.IsTraining) = (Cards[i], i + 1, true);
        }

        return party;
    }

    private void Begin()
    {
        counters.Retry();
        Array.Fill(scores, new LiveScore { life = 1000, totalComboCount = Notes, totalFeverCount = FeverNotes });
        counters.UpdateLife(940);
    }

    private void StartFever()
    {
        counters.StartMultiLiveFeverMode(time < Round ? FeverMode.SuperFever : FeverMode.Fever);
        field.SetFever(1);
    }

    private void EndFever()
    {
        counters.EndMultiLiveFeverMode();
        field.SetFever(0);
    }

    /// <summary>Whether this frame is the one in which something happens that comes back after so many seconds.</summary>
    private bool IsNow(float every, float from) => MathF.Floor((time - from) / every) > MathF.Floor((time - Time.DeltaTime - from) / every);

    /// <summary>Everybody plays as well as they can: the further right, the sooner a combo breaks.</summary>
    private void Hit()
    {
        float now = time % Round, charge = Math.Clamp((now - ChargeAt) / (FeverAt - ChargeAt - 1), 0, 1);
        int beat = (int)(now / HitEvery), sum = 0;
        for (int i = 0; i < scores.Length; i++)
        {
            ref LiveScore score = ref scores[i];
            score.combo = beat % (170 - 23 * i) == 0 ? 0 : score.combo + 1;
            score.totalScore += 3200 - 430 * i;
            score.feverCount = (int)(FeverNotes * MathF.Min(1, charge * (1.2f - 0.04f * i)));
            score.life = i == 3 && now > LostAt ? 0 : i == 2 && now > LostAt ? 150 : 1000;
            sum += score.totalScore;
        }

        counters.UpdateMultiLiveScore(scores, bootData.MultiLiveScoreData.GetRank(sum), 3200);
        counters.UpdateMultiLiveFeverCharge(charge, FeverMode.None);
        counters.UpdateCombo(scores[0]);
    }
}
