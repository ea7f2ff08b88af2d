/*
 * Gives each number widget of the page one value or more, chosen so that the different looks stand
 * next to each other. Everything happens once in OnFirstFrame; the two count-ups then run on as
 * routines, and the typing player goes on by itself. Widgets with a Setup get it before they are
 * told to count, play or change, and that order should stay.
 */
namespace Velmo;

/// <summary>Numbers, ranks, dates, gauges, changes, and what moves while one waits.</summary>
public sealed class NumbersPage : GalleryPage
{
    [Part] private readonly CustomImageNumberView images = null!;
    [Part] private readonly CustomTextNumberView texts = null!;
    [Part] private readonly NumberView world = null!;
    [Part] private readonly UIPartsDayNumber day = null!;
    [Part] private readonly UIPartsRankNumber[] rank = null!;
    [Part] private readonly UIPartsCharacterRankBadge badge = null!;
    [Part] private readonly UIPartsGauge[] gauge = null!;
    [Part] private readonly UIPartsGaugeExp level = null!;
    [Part] private readonly ExpCounter counter = null!;
    [Part] private readonly UIPartsNumberChanger[] change = null!;
    [Part] private readonly UIPartsLoadingCircle green = null!;
    [Part] private readonly UIPartsLoadingCircle gray = null!;
    [Part] private readonly UIPartsBalloon balloon = null!;
    [Part] private readonly UIPartsRibbon soon = null!;
    [Part] private readonly UIPartsRibbon record = null!;
    [Part] private readonly UITextTypingPlayer typing = null!;

    protected override void OnFirstFrame()
    {
        images.Setup();
        // Runs beside the rest of this method, as does the next count-up: both go from 0 to their
        // end in half a second.
        StartRoutine(images.Countup(0, 4250, 0.5f));
        texts.Setup();
        StartRoutine(texts.Countup(0, 82_450, 0.5f));
        world.Setup(ColorUtility.COLOR_PINK, ColorUtility.FONT_COLOR_GRAY);
        world.UpdateNumber(940);
        // Month, day, hour and minute are all below ten, which shows how single digits are set.
        day.Setup(new DateTime(2026, 4, 3, 7, 9, 0));

        // The three ranks have one, two and three digits, to show how the width holds.
        rank[0].Setup(0, 44, RankUpColorType.NAVY);
        rank[1].Setup(27, 44, RankUpColorType.NAVY);
        rank[2].Setup(120, 52, RankUpColorType.PINK);
        badge.Setup(38);
        badge.Play();

        gauge[0].Setup(0.62f);
        gauge[1].Setup(8, 10);
        gauge[2].Setup(0.18f);
        // 2662 lies 62 of the 100 steps on the way from 2600 to 2700.
        level.Setup(27, 100, 2662, 2600, 2700);
        (counter.LvNow, counter.LvMax) = (50, 50);
        // Both levels are already 50 by now, so this is the case of somebody who can rise no
        // further.
        counter.UpdateExp(9000);

        // Four cases: a rise of 2 with a plus sign, a fall of 40, no change at all, and a value
        // that was empty before.
        change[0].SetUpChangeAfterColorFormat(10, 12, addPlusMark: true);
        change[1].SetUpChangeAfterColorFormat(980, 940);
        change[2].SetUpChangeAfterColorFormat(7, 7);
        change[3].SetUpChangeAfterColorFormat(0, 5, activeEmptyFormat: true, isEmptyBefore: true);

        string[] names = ["Level", "Power", "Rank", "Bonus"];
        // Goes by the names, so change needs at least four entries, as the calls above do too.
        for (int i = 0; i < names.Length; i++) change[i].ItemName = names[i];

        gray.SetReferenceTween(green);
        (balloon.Enable, balloon.Message) = (true, "Pebble");
        (soon.Enable, soon.MessageKey) = (true, "WORD_STARTS_SOON");
        (record.Enable, record.MessageText) = (true, "New record");
        typing.Clear();
        typing.Play("The last ferry leaves at first light.");
    }
}
