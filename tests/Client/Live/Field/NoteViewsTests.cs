/*
 * Checks how NotesViewManager turns notes into views: their place, size and faces, which parts get
 * a view at all, and how NotePool and NoteCrowd deal with numbers. Show is the common path. It
 * prepares the manager with an empty chart, spawns one note and updates once, so that the view
 * stands where the note's progress puts it.
 */
namespace Velmo.Client.Tests;

public sealed class NoteViewsTests : FieldTest
{
    /// <summary>From the point that notes come from, (0, 5.46), to the judgement line at −2.96.</summary>
    [Theory]
    [InlineData(1f, 1f)]
    [InlineData(0.8f, 0.5919f)]
    [InlineData(0f, 0.0727f)]
    [InlineData(1.1f, 1.2998f)]
    public void A_note_grows_on_its_way_to_its_lanes(float progress, float view)
    {
        NoteBase note = MoveTo(Assert.Single(Convert("#00117:12").NoteArray), progress);
        BaseNoteView shown = Show(note);
        // The growth is 1.06 to the power of 45 * (progress − 1). At 0.8 that is 1.06^−9 = 0.5919,
        // and past the line it goes on above 1.
        Assert.Equal(view, shown.Transform.LocalScale.X, 0.0005);
        // The note covers lanes 5 and 6 of 12, which is the middle of the field.
        Assert.Equal(0, shown.Transform.LocalPosition.X, 0.0005);
        Assert.Equal(5.46 - 8.42 * view, shown.Transform.LocalPosition.Y, 0.005);

        NoteSprite sprite = shown.SceneObject.GetComponentInChildren<NoteSprite>()!;
        Assert.Equal((0.5f, 0.125f, 1f), (sprite.Color.R, sprite.Color.G, sprite.Color.A));
        // The blue channel carries the growth to the sprite, so it is data and not a tint.
        Assert.Equal(view, sprite.Color.B, 0.0005);
        // The size is the same at each progress, because the parent's scale alone makes the note
        // grow.
        Assert.Equal(new Vector2(3.277778f, 1.722222f), sprite.Size);
    }

    /// <summary>Halfway from lanes 2–4 to lanes 3–5 it stands between lane 3 and lane 4.</summary>
    [Fact]
    public void A_held_start_slides_along_its_curve()
    {
        var hold = (LongNote)Assert.Single(Convert("#001340:1300\n#001350:0023").NoteArray);
        BaseNoteView shown = Show(hold);
        hold.Excute(new LiveFrame(2, 2.5f, Arrival));
        Manager.OnUpdate(2.5f);
        // Lanes are 1.19 apart and the field's middle is at lane 5.5, so lane 3.5 is at −2 * 1.19
        // = −2.38.
        Assert.Equal(-2.38, shown.Transform.LocalPosition.X, 0.0005);
        Assert.Equal(4.495556, shown.SceneObject.GetComponentInChildren<NoteSprite>()!.Size.X, 0.0005);
    }

    [Theory]
    [InlineData("1", NoteFace.Flick, 0f)]
    [InlineData("3", NoteFace.FlickLeft, 30f)]
    [InlineData("4", NoteFace.FlickRight, -30f)]
    public void A_flick_leans_to_where_it_goes(string direction, NoteFace face, float lean)
    {
        BaseNoteView shown = Show(Assert.Single(Convert($"#00154:{direction}3").NoteArray));
        NoteSprite[] sprites = [.. shown.SceneObject.GetComponentsInChildren<NoteSprite>()];
        Assert.Equal((NoteFace.Arrow, face), (sprites[0].Face, sprites[1].Face));
        // The height of the turned right axis is the sine of the angle. Left gives a positive
        // angle, right a negative one.
        Assert.Equal(lean, MathF.Asin(sprites[0].Transform.Right.Y) * 180 / MathF.PI, 0.01);
    }

    [Fact]
    public void What_is_not_seen_has_no_view()
    {
        var hold = (LongNote)Assert.Single(Convert("#001340:13335323").NoteArray);
        Manager.CreateNotes(BootData.LiveSettingData, []);
        foreach (NoteBase part in hold.NoteList) Manager.SpawnNote(part);
        // The hold has four points, but one of the two inner ones is invisible and gets no view.
        Assert.Equal([NoteCategory.Long, NoteCategory.Long, NoteCategory.Connection], ShownNotes().Select(view => view.Note.Category));
        // Parts without a view are taken back as well, which the manager has to bear.
        foreach (NoteBase part in hold.NoteList) Manager.UnspawnNote(part);
        Assert.Empty(ShownNotes());
    }

    [Fact]
    public void A_full_pool_grows_and_one_with_room_does_not()
    {
        NotePool pool = new SceneObject("pool").AddComponent<NotePool>();
        pool.Setup(LiveAssets.LoadTemplate(LiveConfig.NoteBundleName, "NormalNote")!, NotePool.PoolCount);
        NoteBase note = Assert.Single(Convert("#00117:12").NoteArray);
        BaseNoteView lasting = pool.Spawn(note);
        // A returned view is used again, so 120 spawns add nothing to the 50, and the view still
        // in use is not taken away.
        for (int i = 0; i < 120; i++) pool.Spawn(note).Unspawn();
        Assert.Equal((50, true), (pool.Count, lasting.SceneObject.ActiveSelf));
        for (int i = 0; i < 50; i++) pool.Spawn(note);
        // With one view in use, 49 of these 50 find room and the last makes the pool grow by one.
        Assert.Equal(51, pool.Count);
    }

    /// <summary>Eight taps a second, in view for 4 s and, when nobody plays them, for 0.44 s more.</summary>
    [Fact]
    public void The_fullest_moment_of_a_chart_is_counted()
    {
        string taps = string.Concat(Enumerable.Range(0, 6).Select(bar => $"#{bar:000}12:{string.Concat(Enumerable.Repeat("11", 16))}\n"));
        NoteBase[] notes = Convert(taps + "#00114:11").NoteArray;
        // Taps are 0.125 s apart, so 36 of them span 35 * 0.125 = 4.375 s and fit into 4.44 s,
        // while 37 would need 4.5 s. The extra tap of the last line falls together with one of
        // them and makes 37.
        Assert.Equal(37, NoteCrowd.Count(notes, NoteCategory.Normal, NoteType.Default, 4));
        Assert.Equal(0, NoteCrowd.Count(notes, NoteCategory.Flick, NoteType.Default, 4));
    }

    private BaseNoteView Show(NoteBase note)
    {
        Manager.CreateNotes(BootData.LiveSettingData, []);
        Manager.SpawnNote(note);
        // Spawning the same note twice must still give one view, which the Single below confirms.
        Manager.SpawnNote(note);
        Manager.OnUpdate(0);
        return Assert.Single(ShownNotes());
    }
}
