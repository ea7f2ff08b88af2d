/*
 * Checks how models borrow render studios from the manager and how the studios place them. Setting
 * IsRender to true takes a free studio or adds one; setting it to false, or destroying the model,
 * frees it again. Free studios stay in the manager's list until CleanupRenderStudios thins them
 * out. Studios() flattens that list into strings, so that one comparison covers name, place, order
 * and use.
 */
namespace Velmo.Client.Tests;

public class StudioTests : Model2DTest
{
    [Fact]
    public void Everybody_who_is_shown_has_a_studio_and_gives_it_back()
    {
        Model2D[] people = [Make<ScenarioModel>(), Make<ScenarioModel>(), Make<ScenarioModel>()];
        // Two studios stand ready before anybody is shown. They are four units apart: counted from
        // 0, studio n stands at 5 + 4n.
        Assert.Equal(["Model2DRenderStudio1 5", "Model2DRenderStudio2 9"], Studios());
        Assert.All(people, person => Assert.False(person.SceneObject.ActiveSelf));

        foreach (Model2D person in people) person.IsRender = true;
        Assert.Equal(["Model2DRenderStudio1 5 used", "Model2DRenderStudio2 9 used", "Model2DRenderStudio3 13 used"], Studios());
        people[0].IsRender = false;
        Assert.Null(people[0].RenderStudio);
        // The other two are in use, so studio 0 is the only free one and must be taken again
        // instead of a fourth being added.
        people[0].IsRender = true;
        Assert.Equal(0, people[0].RenderStudio!.Index);

        people[1].Destroy(immediate: true);
        Assert.Equal(["Model2DRenderStudio1 5 used", "Model2DRenderStudio2 9", "Model2DRenderStudio3 13 used"], Studios());
    }

    [Fact]
    public void Free_studios_beyond_the_second_end_and_the_rest_moves_up()
    {
        Model2D[] people = [.. Enumerable.Range(0, 5).Select(_ => Make<ScenarioModel>())];
        foreach (Model2D person in people) person.IsRender = true;
        people[0].IsRender = people[2].IsRender = people[4].IsRender = false;
        Manager.CleanupRenderStudios();
        // Indices 0, 2 and 4 were free. The first two places are kept, so 2 and 4 end, and index 3
        // takes the name and place of the third.
        Assert.Equal(["Model2DRenderStudio1 5", "Model2DRenderStudio2 9 used", "Model2DRenderStudio3 13 used"], Studios());
        Manager.CleanupRenderStudios();
        Assert.Equal(3, Manager.RenderStudios.Count);

        Manager.DestroyRenderStudios();
        Assert.Equal(0, Manager.GetReadyStudio().Index);
    }

    [Fact]
    public void A_studio_places_its_model_and_changes_its_picture_for_the_title()
    {
        ScenarioModel person = Make<ScenarioModel>();
        person.IsRender = true;
        Assert.Equal((new Vector3(0, 0.383f, 0), new Vector3(2.8f, 2.8f, 1)), (person.Transform.LocalPosition, person.Transform.LocalScale));
        Model2DRenderStudio studio = person.RenderStudio!;
        RenderTexture first = studio.Texture!;
        studio.ResizeTexture(1536, 1024);
        Assert.Same(first, studio.Texture);
        person.RenderOrientation = RenderOrientation.Portrait;
        Assert.Equal(0.697f, person.Transform.LocalPosition.Y);

        TitleModel friend = Make<TitleModel>();
        friend.IsRender = true;
        Assert.Equal((1536, 1536), (friend.RenderTexture!.Width, friend.RenderTexture.Height));
        Assert.Equal((new Vector3(0, 0, 1), new Vector3(2.4f, 2.4f, 1)), (friend.Transform.LocalPosition, friend.Transform.LocalScale));
    }

    [Fact]
    public void People_who_come_and_go_leave_nothing_behind()
    {
        List<int> alive = [];
        for (int round = 0; round < 6; round++)
        {
            for (int i = 0; i < 4; i++) Make<ScenarioModel>($"{i}").IsRender = true;
            Step(3);
            // The copy keeps the loop valid if destroying a model changes the list.
            foreach (Model2DRenderStudio studio in Manager.RenderStudios.ToArray()) studio.Model!.Destroy(immediate: false);
            Manager.DestroyLoaderAll();
            Manager.CleanupRenderStudios();
            Step(3);
            alive.Add(Game.Hooks.Count);
        }

        // One hook left over per round would give six different counts.
        Assert.Single(alive.Distinct());
        Assert.False(AssetManager.Instance.Exists(PaperPerson.Model));
    }

    private string[] Studios() => [.. Manager.RenderStudios.Select(studio =>
        $"{studio.SceneObject.Name} {studio.Transform.Position.X}{(studio.CurrentStatus == Model2DRenderStudio.Status.InUse ? " used" : "")}")];
}
