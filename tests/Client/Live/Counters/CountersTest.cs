/*
 * Gives the counter tests shared score limits, a sample skill and lookups by object name. Find and
 * Sprite search the whole tree below a view and fail at once on an unknown name.
 */
namespace Velmo.Client.Tests;

/// <summary>Parts of what stands around the field, found by their names.</summary>
public abstract class CountersTest : WidgetTest
{
    protected static readonly LiveMusicData Music = new() { Score = new MasterPlayLevelScore { s = 4000, a = 3000, b = 2000, c = 1000 } };

    protected static Transform Find(Component view, string name) => view.SceneObject.FindDeep(name)!.Transform;

    protected static SpriteRenderer Sprite(Component view, string name) => view.SceneObject.FindDeep(name)!.GetComponent<SpriteRenderer>()!;

    protected static SkillData ScoreUp(float seconds)
    {
        // The detail's level must match the level 1 given to the skill below.
        var detail = new MasterSkillEffectDetail { level = 1, activateEffectDuration = seconds, activateEffectValue = 20, activateEffectValueType = "rate" };
        var effect = new MasterSkillEffect { skillEffectType = "score_up", skillEffectDetails = [detail] };
        return new SkillData(1, new MasterSkill { skillEffects = [effect] }, 1);
    }
}
