/*
 * Checks that touch and picture agree: a press at a computed pixel has to hit the note seen there,
 * and its burst has to stand at the same spot. Presses take the whole way from the game's devices
 * through TouchReader to the live logic, and the results are read from the views of the real front
 * view. The lanes are played in turn, and each burst must fade before the next press.
 */
namespace Velmo.Client.Tests;

/// <summary>Presses that are aimed at pixels, in three shapes of window.</summary>
public sealed class HitPlaceTests : LiveTest
{
    private readonly LiveFrontView front;
    private readonly LiveField field;

    public HitPlaceTests()
    {
        front = Templates.Create("FrontUIView").GetComponent<LiveFrontView>()!;
        field = front.SceneObject.GetComponentInChildren<LiveField>()!;
        field.Setup(BootData.LiveSettingData);
        // The pools are made here with an empty chart. The notes come later, through Start.
        field.CreateNotes(BootData.LiveSettingData, []);
        _ = Game.Audio; // Its clock starts with the first frame.
    }

    protected override LiveViewBase[] Views => [front];

    /// <summary>A tap for each lane, one after the other.</summary>
    /// <param name="first">Pixels from the left to the middle of the first lane.</param>
    [Theory]
    [InlineData(1920, 1080, 253.1, 128.5, 220.3)]
    [InlineData(1440, 1080, 189.9, 96.4, 300.2)]
    [InlineData(2400, 1080, 493.1, 128.5, 220.3)]
    public void A_press_on_a_note_reaches_it_and_its_burst_sits_there(int width, int height, double first, double laneWidth, double fromBelow)
    {
        // The expected pixels follow from the field. At 1920 a unit is 108 pixels, so a lane is
        // 1.19 * 108 = 128.5 wide and the first is at 960 − 5.5 * 128.5 = 253.1. At 1440 a unit is
        // 81 pixels.
        Screen.SetSize(width, height);
        Step();
        // One bar in twelve places, with lane n at place n, so the taps are a sixth of a second
        // apart and Notes[lane] is the one on that lane.
        Start(string.Concat(Enumerable.Range(0, LiveConfig.LaneCount).Select(static lane =>
            $"#0011{lane + 2:x}:{string.Concat(Enumerable.Range(0, LiveConfig.LaneCount).Select(place => place == lane ? "11" : "00"))}\n")));
        var reader = new TouchReader();
        for (int lane = 0; lane < LiveConfig.LaneCount; lane++)
        {
            NoteBase note = Notes[lane];
            reader.Restart(note.Time);
            Logic.OnUpdate(note.Time);
            field.MoveNotes(note.Time);
            // Taken before the press, while the note still has its view.
            Vector2 seen = ToPixel(front.SceneObject.GetComponentsInChildren<BaseNoteView>().Single(view => view.Note == note).Transform.Position);

            Game.Devices.Press(new Vector2((float)(first + lane * laneWidth), (float)fromBelow));
            Step();
            foreach (LiveTouch touch in reader.Read(Engine.Input.Touches, note.Time, Game.Audio.Now)) Logic.OnInput(touch);
            Assert.Equal(NoteResult.JustPerfect, note.Result);

            // Single fails if the burst of the lane before is still visible, which is why each
            // round ends with 20 frames of waiting.
            HitLight burst = front.SceneObject.GetComponentsInChildren<HitLight>().Single(static it => it.Form == HitForm.Strings && it.Shown.Any());
            Rect area = HitLight.AreaOf(burst.Shown.Single());
            Vector3 foot = burst.Transform.TransformPoint(new Vector3(area.Center.X, area.Min.Y + HitLight.Below, 0));
            Assert.InRange(Vector2.Distance(seen, ToPixel(foot)), 0, 2);

            Game.Devices.Release();
            Step(20);
        }
    }

    private static Vector2 ToPixel(Vector3 world) => Camera.Main!.WorldToScreen(world).AsVector2();
}
