namespace Velmo;

/// <summary>
/// Effects that hang on the bound object while their clips last. In a file a clip has the name of a template beside it, may say "under" which part
/// the effect hangs, and may have a movement. "chosen later" leaves its effect to code.
/// </summary>
public sealed class LiveEffectTrack : BehaviourTrack
{
    protected override TimelineBehaviour CreateBehaviour(TimelineClip clip) => new LiveEffectBehaviour();

    protected override object FindContent(AssetSet assets, TimelineClip clip, Clip? movement, IReadOnlyDictionary<string, string> words)
    {
        base.FindContent(assets, clip, null, words.Where(static word => word.Key != "under" && word is not { Key: "chosen", Value: "later" }).ToDictionary());
        return new LiveEffectClip
        {
            Prefab = words.ContainsKey("chosen") ? null : assets.Load<Template>(clip.Name) ?? throw new FormatException("there is no such effect"),
            ParentNodeName = words.GetValueOrDefault("under", ""),
            Clip = movement,
        };
    }
}
