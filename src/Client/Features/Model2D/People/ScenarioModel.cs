using System.Text.RegularExpressions;

namespace Velmo;

/// <summary>
/// Somebody who acts. Motions belong to categories by their names, such as "m-wave-joy01"; from one category to another leads a link motion,
/// where there is one, and the wished motion follows it.
/// </summary>
public sealed partial class ScenarioModel : Model2D
{
    /// <summary>In so many seconds a face is taken off.</summary>
    public const float FACIAL_MOTION_BLEND_TIME = 0.25f;

    private const string CATEGORY_NAME_RULE = "[a-z]{1}[-]{1}[a-zA-Z0-9]+[-]{1}[a-zA-Z0-9]+";

    /// <summary>Within a category, and into and out of a link, whatever the caller asks for.</summary>
    private const float CloseBlendTime = 0.125f;

    /// <summary>A blend time that leaves it to the motion.</summary>
    private const float AsMotionSays = -1;

    private const string Link = "_to_";

    private readonly List<string> nextMotionQueue = [];
    private readonly Dictionary<string, Dictionary<string, Model2DCategoryBlendExtentionRule>> categoryBlendRules = [];
    private MotionRegisterType motionRegisterType;
    private Model2DMotionLoader? motionLoader;

    public enum MotionTransitionType
    {
        /// <summary>Every motion is played at once.</summary>
        Normal = 0,
        Category = 1,
    }

    public enum MotionRegisterType
    {
        All = 0,

        /// <summary>A motion is fetched when it is first played.</summary>
        OnDemand = 1,
    }

    public MotionTransitionType BodyMotionTransitionType { get; set; }

    public int Character2dId { get; private set; }

    public static bool IsLinkMotion(string motionName) => LinkName().IsMatch(motionName);

    /// <summary>The category with which a name begins; empty when it begins with none.</summary>
    public static string GetCategoryName(string? motionName) => FirstCategory().Match(motionName ?? "").Value;

    /// <summary>The category with which a name ends: where a link leads.</summary>
    public static string GetLastCategoryName(string? motionName) => LastCategory().Match(motionName ?? "").Value;

    /// <summary>The face that belongs to a motion.</summary>
    public static string GetMotionSyncFacialMotion(string motionName) => $"{motionName}_f";

    public override void Initialize(Puppet model)
    {
        motionRegisterType = MotionRegisterType.All;
        nextMotionQueue.Clear();
        categoryBlendRules.Clear();
        BodyMotionTransitionType = MotionTransitionType.Category;
        base.Initialize(model);
    }

    public void SetCharacterId(int character2dId) => Character2dId = character2dId;

    public void SetupMotion(Model2DModelLoader modelLoader, Model2DMotionLoader motionLoader)
    {
        (motionRegisterType, this.motionLoader) = (MotionRegisterType.All, motionLoader);
        SetupMotion(motionLoader);
        SetupRules(modelLoader);
    }

    public void SetupMotionOnDemand(Model2DModelLoader modelLoader, Model2DMotionLoader motionLoader)
    {
        (motionRegisterType, this.motionLoader) = (MotionRegisterType.OnDemand, motionLoader);
        SetupMotionSimple(motionLoader);
        SetupRules(modelLoader);
    }

    public Model2DCategoryBlendExtentionRule? GetCategoryBlendRule(string categoryFrom, string categoryTo) =>
        categoryBlendRules.GetValueOrDefault(categoryFrom)?.GetValueOrDefault(categoryTo);

    /// <summary>While a link motion runs, the wish waits for its end.</summary>
    public override void ChangeMotion(string motionName)
    {
        if (BodyMotionTransitionType == MotionTransitionType.Normal)
        {
            ChangeMotionForce(motionName, AsMotionSays);
            return;
        }

        string current = CurrentMotionName, from = GetCategoryName(current), to = GetCategoryName(motionName);
        bool wait = false;
        if (IsLinkMotion(current))
        {
            from = GetLastCategoryName(current);
            nextMotionQueue.Clear();
            wait = !PlayableAnimator!.IsFinishedAnimation((int)MotionLayer.Body);
        }

        if (from == to || from.Length == 0) nextMotionQueue.Clear();
        else if (from + Link + to is var link && Knows(link))
        {
            if (wait) nextMotionQueue.Add(link);
            nextMotionQueue.Add(motionName);
            if (!wait) ChangeMotionForce(link, AsMotionSays);
            return;
        }

        if (wait) nextMotionQueue.Add(motionName);
        else ChangeMotionForce(motionName, AsMotionSays);
    }

    /// <summary>At once, without a link. What waits goes on waiting.</summary>
    public void ChangeMotionForce(string motionName, float blendTime)
    {
        if (motionRegisterType == MotionRegisterType.OnDemand) RegisterMotion(motionLoader!, MotionLayer.Body, motionName);
        if (ExistsMotion(motionName))
        {
            string current = CurrentMotionName;
            bool isClose = IsLinkMotion(motionName) || IsLinkMotion(current) || GetCategoryName(motionName) == GetCategoryName(current);
            float seconds = isClose ? CloseBlendTime : blendTime < 0 ? GetBlendInTime(motionName, 0.5f) : blendTime;
            ChangeBody(motionName, seconds, seconds, PlayableAnimatorLoopType.FollowAnimationClip);
            return;
        }

        OnFinishMotion(motionName, 0);
        EyeBlinkController.Sleep();
    }

    public override void ChangeFacial(string motionName, float blendTime, PlayableAnimatorLoopType loopType)
    {
        RegisterFacial(motionName);
        base.ChangeFacial(motionName, blendTime, loopType);
    }

    public override void ChangeFacial(string motionName, PlayableAnimatorLoopType loopType)
    {
        RegisterFacial(motionName);
        base.ChangeFacial(motionName, loopType);
    }

    public override void ChangeFacial(string motionName, float blendTime)
    {
        RegisterFacial(motionName);
        base.ChangeFacial(motionName, blendTime);
    }

    public override void ChangeFacial(string motionName)
    {
        RegisterFacial(motionName);
        base.ChangeFacial(motionName);
    }

    protected override void OnFinishMotion(string motionName, int loopCount)
    {
        if (nextMotionQueue.Count == 0)
        {
            base.OnFinishMotion(motionName, loopCount);
            return;
        }

        string next = nextMotionQueue[0];
        nextMotionQueue.RemoveAt(0);
        ChangeMotionForce(next, AsMotionSays);
    }

    [GeneratedRegex("^" + CATEGORY_NAME_RULE)]
    private static partial Regex FirstCategory();

    [GeneratedRegex(CATEGORY_NAME_RULE + "$")]
    private static partial Regex LastCategory();

    [GeneratedRegex("^" + CATEGORY_NAME_RULE + Link + CATEGORY_NAME_RULE + "$")]
    private static partial Regex LinkName();

    /// <summary>Links are fetched on demand like all motions, so the bundle is asked, too.</summary>
    private bool Knows(string link) =>
        ExistsMotion(link) || (motionRegisterType == MotionRegisterType.OnDemand && motionLoader?.Loader?.ExistsAsset(link + ClipFile.Extension) == true);

    private void RegisterFacial(string motionName)
    {
        if (motionRegisterType == MotionRegisterType.OnDemand) RegisterMotion(motionLoader!, MotionLayer.Face, motionName);
    }

    private void SetupRules(Model2DModelLoader modelLoader)
    {
        if (modelLoader.BuildData?.CategoryRules is not { Length: > 0 } rules) return;
        categoryBlendRules.Clear();
        foreach (Model2DCategoryBlendExtentionRule rule in rules)
        {
            if (!categoryBlendRules.TryGetValue(rule.CagegoryFrom, out var targets)) categoryBlendRules[rule.CagegoryFrom] = targets = [];
            targets[rule.CagegoryTo] = rule;
        }
    }
}
