/*
 * Turns the text of a concert page into parts that are ready to be made, and gathers what is wrong
 * with the page. The constructor does all the work: it reads the page, then Make looks up the page
 * and cast of a song, or has TalkDirector direct a talk on the stage that PlaceOf picks. The steps
 * share the list of faults and add to it instead of stopping, so a song that cannot be found is
 * left out and the rest of the concert still comes about.
 */
using Velmo.Content.Concerts;
using Velmo.Content.Music;

namespace Velmo.Content.Evenings;

/// <summary>A concert from its page: which parts it has, who is in them, where they take place, and how long all of it takes.</summary>
internal sealed class Evening
{
    /// <summary>Seconds between two parts, and until the doors are shut.</summary>
    private const double Gap = 1.5, Leaving = VirtualLiveConfig.LogoutTimeMs / 1000.0;

    private readonly List<ScriptFault> faults;

    public Evening(string name, string text)
    {
        Name = name;
        Page = ConcertReader.Read(text, EveningBook.Words);
        // The list has to exist before Parts is filled, because Direct, SongOf and PlaceOf add to
        // it while the parts are made.
        faults = [.. Page.Faults];
        // The number that Make gets is the place on the page, counted before missing songs are
        // dropped. A talk after one song has number 1 and is called _talk_02, whether or not that
        // song was found.
        Parts = [.. Page.Parts.Select(Make).OfType<EveningPart>()];
        // This needs finished Parts, since Length adds them up, with a gap after the last one too.
        // Interval is in minutes and Length in seconds: with an interval of 10, a length of 612 is
        // over 600 and is reported as 10.2 min. An interval of 0 turns the check off.
        if (Page.Interval > 0 && Length > Page.Interval * 60) faults.Add(new ScriptFault(2, FormattableString.Invariant($"it takes {Length / 60:0.0} min, and the next one begins after {Page.Interval}")));
    }

    public string Name { get; }

    public string File => $"Evenings/{Name}.txt";

    public ConcertPage Page { get; }

    public IReadOnlyList<EveningPart> Parts { get; }

    public IReadOnlyList<ScriptFault> Faults => faults;

    /// <summary>Seconds from the first word until nobody is left.</summary>
    public double Length => Parts.Sum(static part => part.Length + Gap) + Leaving;

    private EveningPart? Make(ConcertPart part, int number) => part switch
    {
        SongPart song when SongOf(song) is { } page => new EveningPart($"{Name}_{page.Name}", page, 0, null, song, Cast.Of(page, 0), Composer.Compose(page).Length - page.LeadIn),
        TalkPart talk => Direct(talk, number),
        _ => null,
    };

    private EveningPart Direct(TalkPart talk, int number)
    {
        string name = FormattableString.Invariant($"{Name}_talk_{number + 1:00}");
        DirectedTalk directed = TalkDirector.Direct(name, talk, EveningBook.Words, HallVoice.LengthOf);
        faults.AddRange(directed.Faults);
        (SongPage? song, int stage) = PlaceOf(talk);
        return new EveningPart(name, song, stage, directed, null, [.. directed.Data.GetEventArray().Select(static it => it.Character3dId).Where(static id => id > 0).Distinct()], directed.Length);
    }

    /// <summary>Where the next song is sung, if the page says nothing. A stage at another hour is that of a song.</summary>
    private (SongPage? Song, int Stage) PlaceOf(TalkPart talk)
    {
        // Songs that cannot be found are missing from both lists, so a talk before such a song
        // gets the stage of the one after it. A talk behind the last song falls back to the last
        // of all.
        SongPage[] after = [.. Page.Parts.OfType<SongPart>().Where(song => song.Line > talk.Line).Select(Find).OfType<SongPage>()], all = [.. Page.Parts.OfType<SongPart>().Select(Find).OfType<SongPage>()];
        if (talk.Place.Length == 0) return (after.FirstOrDefault() ?? all.LastOrDefault(), 1);
        try
        {
            Venue venue = Venue.Parse(talk.Place.Split(' '));
            // The songs of this concert are asked first, so a place that several songs share is
            // shown as it looks tonight.
            SongPage? song = all.Concat(SongReader.ReadAll()).FirstOrDefault(song => ShowReader.Read(song).Venue == venue);
            if (song is null && venue.HasOwnPictures) faults.Add(new ScriptFault(talk.Line, $"no song shows \"{talk.Place}\", so there are no pictures of it"));
            return (song, venue.Stage.Id);
        }
        catch (FormatException fault)
        {
            faults.Add(new ScriptFault(talk.Line, fault.Message));
            return (null, 1);
        }
    }

    private static SongPage? Find(SongPart song) => SongReader.ReadAll().FirstOrDefault(page => page.Name == song.Song && page.IsSung);

    private SongPage? SongOf(SongPart song)
    {
        // A strange wish is only reported; the song is still sung. Of several unknown words in one
        // wish, the first is named.
        foreach ((int line, string passage, string wish) in song.Wishes)
        {
            if (!Enum.TryParse(passage, ignoreCase: true, out PassageKind _)) faults.Add(new ScriptFault(line, $"\"{passage}\" is no passage; there are {string.Join(", ", Enum.GetNames<PassageKind>()).ToLowerInvariant()}"));
            if (wish.Split(' ', StringSplitOptions.RemoveEmptyEntries).Except(HallWork.Wishes).FirstOrDefault() is { } strange)
                faults.Add(new ScriptFault(line, $"\"{strange}\" is nothing that a hall can do; there are {string.Join(", ", HallWork.Wishes)}"));
        }

        if (Find(song) is { } page) return page;
        faults.Add(new ScriptFault(song.Line, $"there is no song \"{song.Song}\"; there are {string.Join(", ", SongReader.ReadAll().Select(static it => it.Name))}"));
        return null;
    }
}
