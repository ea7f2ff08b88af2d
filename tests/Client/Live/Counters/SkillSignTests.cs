/*
 * Checks the two signs of a skill: the lamps of SkillView, which take their time from the number
 * given to OnUpdate, and the notice of SkillTextView, which runs on game time. For the lamps a
 * test names the moments itself. For the notice it has to wait with Do.
 */
namespace Velmo.Client.Tests;

public class SkillSignTests : CountersTest
{
    [Fact]
    public void A_lamp_stays_on_until_the_last_of_its_skills_ends()
    {
        SkillView view = Make<SkillView>();
        view.Setup();
        view.UpdateSkill(ScoreUp(seconds: 8), 10);
        view.UpdateSkill(ScoreUp(seconds: 5), 11);
        // The first skill ends at 10 + 8 = 18 and the second at 11 + 5 = 16. The later end counts,
        // and at 18 itself the lamp is already off.
        Assert.Equal([true, true, false], new[] { 10f, 17.9f, 18f }.Select(IsLit));

        view.UpdateSkill(ScoreUp(seconds: 5), 20);
        view.Clear();
        // The skill from 20 would last until 25, so the lamp is dark here because of Clear.
        Assert.False(IsLit(21));

        bool IsLit(float time)
        {
            view.OnUpdate(time);
            return Sprite(view, "score").Enabled;
        }
    }

    [Fact]
    public void Life_that_comes_at_once_lights_its_lamp_as_long_as_the_notice_stays()
    {
        SkillView view = Make<SkillView>();
        view.Setup();
        // The effect has a value but no duration, so the lamp's time cannot come from it: it goes
        // out between 1.6 and 1.8 s.
        var effect = new MasterSkillEffect { skillEffectType = "life_recovery", skillEffectDetails = [new() { level = 1, activateEffectValue = 300 }] };
        view.UpdateSkill(new SkillData(1, new MasterSkill { skillEffects = [effect] }, 1), 10);
        Assert.Equal([true, true, false], new[] { 10f, 11.6f, 11.8f }.Select(time =>
        {
            view.OnUpdate(time);
            return Sprite(view, "life").Enabled;
        }));
    }

    [Fact]
    public void A_new_skill_takes_the_place_of_the_notice_and_stays_its_full_time()
    {
        SkillTextView view = Make<SkillTextView>();
        view.Setup(new FreeLiveBootData());
        var skill = new SkillData(1, new MasterSkill { descriptionSpriteName = "judgment_up" }, 7);
        view.Execute(skill);
        Assert.Equal(0, Sprite(view, "baseRenderer").Color.A);
        IEnumerable<string> shown = view.GetComponentsInChildren<SpriteRenderer>().Select(static it => it.Sprite?.Name ?? "-");
        // Two renderers have no picture here and appear as dashes. The 7 given above is shown with
        // the picture skill_level_5.
        Assert.Equal("skill_plate_judge - - skill_level_5 skill_word_judge", string.Join(' ', shown));
        Do("wait 1");
        view.Execute(skill);
        // The first notice began 2.4 s ago and would be over. The second is 1.4 s old and still
        // fully visible, and 0.4 s later it is gone.
        Do("wait 1.4");
        Assert.Equal((1, Vector3.One), (Sprite(view, "baseRenderer").Color.A, view.Transform.LocalScale));
        Do("wait 0.4");
        Assert.Equal(Vector3.Zero, view.Transform.LocalScale);
    }
}
