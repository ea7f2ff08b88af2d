/*
 * Parses a chart in one pass over its lines, with a fresh reader for each call of Read. Tempo
 * definitions fill a dictionary, and channel lines are cut into pieces that become tempo changes,
 * events or notes. Notes and events gather in dictionaries sorted by bar plus progress, so the
 * chart comes out in time order whatever the order of its lines. A tempo id is looked up as soon
 * as a line uses it, so its definition must stand above that line. Faults in single pieces go to
 * the report, while malformed lines throw and end the reading.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Kt;

namespace Velmo.SUS;

/// <summary>
/// Reads the text of a chart. Lines hold pieces of two characters that share a bar evenly: "#00112:1314" puts a tap three lanes wide at the
/// start of bar 1 and one four lanes wide in its middle, both from the left edge on.
/// </summary>
public sealed partial class ChartReader
{
    private const int Lanes = 12;
    /// <summary>
    /// Lies outside the playable lanes 0 to 11, so it can't be mistaken for one of them.
    /// </summary>
    private const int EventLane = 13;
    /// <summary>
    /// Must stay negative, because AddNote finds a bad lane by testing for less than 0.
    /// </summary>
    private const int Invalid = -1;
    private const string EmptyPiece = "00";

    private readonly Dictionary<string, float> tempos = [];
    private readonly List<BpmInfo> bpms = [];
    private readonly SortedDictionary<float, List<NoteInfo>> notes = [];
    private readonly SortedDictionary<float, List<EventInfo>> events = [];
    private readonly Action<string> report;
    private int lineNumber;

    private ChartReader(Action<string> report) => this.report = report;

    /// <param name="report">Takes what is wrong with single pieces, which are left out; without it they are logged as errors.</param>
    /// <exception cref="FormatException">A line that cannot be read at all.</exception>
    public static Chart Read(string text, Action<string>? report = null)
    {
        var reader = new ChartReader(report ?? (fault => LogUtility.LogError("{0}", fault)));
        foreach (string line in text.Split('\n')) reader.ReadLine(line);
        // The tempo map can only be built now, since tempo changes may stand in the text in
        // another order than in time.
        return new Chart(
            reader.CreateTempoMap(), [.. reader.notes.Values.SelectMany(place => place)],
            [.. reader.events.Values.SelectMany(place => place)]);
    }

    [GeneratedRegex("^#BPM(?<id>[0-9]{2}):(?<bpm>.+)")]
    private static partial Regex TempoLine { get; }

    [GeneratedRegex("^#(?<bar>[0-9]{3})(?<channel>[0-9a-z])(?<lane>[0-9a-z]):(?<data>.+)")]
    private static partial Regex ChannelLine { get; }

    /// <summary>
    /// Has one digit more before the colon than a channel line, the hold's number, so no line
    /// matches both patterns.
    /// </summary>
    [GeneratedRegex("^#(?<bar>[0-9]{3})(?<channel>[0-9])(?<lane>[0-9a-z])(?<long>[0-9]):(?<data>.+)")]
    private static partial Regex LongLine { get; }

    private void ReadLine(string line)
    {
        // Counted before parsing, so that messages number the lines from 1.
        lineNumber++;
        if (line.Contains("#BPM", StringComparison.Ordinal))
        {
            if (TempoLine.Match(line) is { Success: true } tempo) tempos[tempo.Groups["id"].Value] = ReadTempo(tempo.Groups["bpm"].Value);
        }
        else if (ChannelLine.Match(line) is { Success: true } channel)
        {
            ReadPieces(channel, channel.Groups["data"].Value.Replace(" ", "").Replace("\r", ""), NoteInfo.NoLong);
        }
        else if (LongLine.Match(line) is { Success: true } hold)
        {
            ReadPieces(hold, hold.Groups["data"].Value.Replace("\r", ""), hold.Groups["long"].Value[0] - '0');
        }
    }

    /// <summary>
    /// Zero, negative and infinite tempos are refused because the length of a bar is 240 divided by
    /// the tempo. White space around the number, such as a trailing carriage return, is accepted.
    /// </summary>
    private float ReadTempo(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float tempo) && tempo > 0 && float.IsFinite(tempo)
            ? tempo
            : throw Malformed($"\"{text.Trim()}\" is no tempo");

    private FormatException Malformed(string why) => new($"Line {lineNumber}: {why}");

    private void ReadPieces(Match line, string data, int longNo)
    {
        int bar = int.Parse(line.Groups["bar"].ValueSpan, CultureInfo.InvariantCulture);
        char channel = line.Groups["channel"].Value[0], lane = line.Groups["lane"].Value[0];
        // "#00108:01" sets the tempo with id 01 at the start of bar 1.
        bool isTempo = longNo == NoteInfo.NoLong && channel == '0' && lane == '8';
        // The pattern for channel lines lets letters through. They throw here, whereas digits
        // without a use are passed over silently below.
        if (!char.IsAsciiDigit(channel)) throw Malformed($"\"{channel}\" is no channel");
        if (!isTempo && channel is not ('1' or '2' or '3' or '5')) return;

        // Rounds up, so that an odd character at the end still forms a piece: "1314" gives 2
        // pieces and "131" also 2, the second being a half that throws for notes.
        int beat = (data.Length + 1) / 2;
        for (int rhythm = 0; rhythm < beat; rhythm++)
        {
            string piece = data.Substring(rhythm * 2, Math.Min(2, data.Length - (rhythm * 2)));
            if (piece == EmptyPiece) continue;
            var place = new Place(bar, rhythm, beat, (float)rhythm / beat);
            if (isTempo) AddTempo(place, piece);
            else if (piece.Length < 2) throw Malformed("half a piece at the end");
            else if (!char.IsAsciiDigit(piece[0])) throw Malformed($"\"{piece}\" is no kind of note");
            else AddPiece(place, channel, GetNoteLine(lane), piece, longNo);
        }
    }

    private void AddTempo(Place place, string id)
    {
        // Takes the value that the id has at this line. A later definition of the same id changes
        // only the lines after it.
        if (tempos.TryGetValue(id, out float tempo)) bpms.Add(new BpmInfo(tempo, place.Bar, place.Rhythm, place.Beat, place.Progress));
        else report($"BPM設定が不正{id}. 小節:{place.Bar}");
    }

    private void AddPiece(Place place, char channel, int lane, string piece, int longNo)
    {
        char kind = piece[0];
        if (lane == EventLane)
        {
            if (channel == '1' && kind is '1' or '2') AddEvent(place, kind == '1' ? EventType.FeverBegin : EventType.FeverStart);
            return;
        }

        // Checked before lane and width, so a skill mark counts on whatever lane it stands, even
        // an invalid one.
        if (longNo == NoteInfo.NoLong && (channel, kind) == ('1', '4'))
        {
            AddEvent(place, EventType.Skill);
            return;
        }

        // Inside a hold only the kind decides and the channel is ignored. Unknown marks give null
        // and are dropped without a report.
        Mark? mark = longNo == NoteInfo.NoLong ? Mark.Find(channel, kind) : Mark.FindLong(kind);
        if (mark is { } found) AddNote(place, lane, GetNoteWidth(piece[1]), found, longNo);
    }

    private void AddEvent(Place place, EventType type)
    {
        if (!events.TryGetValue(place.Key, out List<EventInfo>? here)) events.Add(place.Key, here = []);
        here.Add(new EventInfo(place.Bar, place.Rhythm, place.Beat, place.Progress, type));
    }

    /// <summary>
    /// Reports at most one fault for each piece. Lane 10 with width 2 just fits, as 10 + 2 = 12,
    /// while lane 11 with width 2 is left out.
    /// </summary>
    private void AddNote(Place place, int lane, int width, Mark mark, int longNo)
    {
        if (width == Invalid) report($"ノーツの長さが不正. 小節:{place.Bar}");
        else if (lane < 0) report($"レーン左端が無効なエリア. 小節:{place.Bar}");
        else if (lane + width > Lanes) report($"レーン右端が無効なエリア. 小節:{place.Bar}");
        else
        {
            if (!notes.TryGetValue(place.Key, out List<NoteInfo>? here)) notes.Add(place.Key, here = []);
            // A second mark on the same left lane is merged into the first point, whose width
            // stays.
            if (here.Find(note => note.Lane == lane) is { } known)
                known.Update(mark.Category, mark.Type, mark.Direction, mark.LineType, longNo);
            else
            {
                here.Add(new NoteInfo(
                    place.Bar, place.Rhythm, place.Beat, place.Progress, lane, width,
                    mark.Category, mark.Type, mark.Direction, mark.LineType, longNo));
            }
        }
    }

    /// <summary>
    /// '2' gives lane 0, '9' lane 7, 'a' lane 8 and 'd' lane 11.
    /// </summary>
    private static int GetNoteLine(char lane) => lane switch
    {
        >= '2' and <= '9' => lane - '2',
        >= 'a' and <= 'd' => lane - 'a' + 8,
        'f' => EventLane,
        _ => Invalid,
    };

    private static int GetNoteWidth(char width) => width switch
    {
        >= '1' and <= '9' => width - '0',
        >= 'a' and <= 'e' => width - 'a' + 10,
        _ => Invalid,
    };

    private TempoMap CreateTempoMap()
    {
        var map = new List<BPMEvent>();
        // Each change needs the time of the one before it, so they must be handled in order.
        // Changes at the same place keep their reading order.
        foreach (BpmInfo info in bpms.OrderBy(info => info.bar + info.barProgress))
        {
            // The stretch before the first change runs at that first tempo. With 120 at bar 1 and
            // 240 at bar 3, the first lies at 240 / 120 * 1 = 2 s and the second at 2 + 2 * 2 = 6
            // s.
            float time = map.Count == 0
                ? 240 / info.bpm * (info.bar + info.barProgress)
                : new TempoMap([map[^1]]).GetTimeFromBar(info.bar, info.barProgress);
            var place = new MusicScoreInfo { bar = info.bar, rhythm = info.rhythm,
                beat = info.beat, barProgress = info.barProgress, time = time };
            map.Add(new BPMEvent(place, info.bpm));
        }

        return new TempoMap(map);
    }

    private readonly record struct Place(int Bar, int Rhythm, int Beat, float Progress)
    {
        /// <summary>Equal for 1/2 and 2/4 of one bar.</summary>
        public float Key => Bar + Progress;
    }

    /// <summary>What a piece says about its point.</summary>
    private readonly record struct Mark(
        NoteCategory Category, NoteType Type = NoteType.Default,
        NoteDirection Direction = NoteDirection.Default, NoteLineType LineType = NoteLineType.Linear)
    {
        /// <summary>
        /// Marks that only bend a curve are Normal, which NoteInfo.Update doesn't copy, so on the
        /// start of a hold they change its line and leave it a hold.
        /// </summary>
        public static Mark? Find(char channel, char kind) => (channel, kind) switch
        {
            ('1', '1') => new Mark(NoteCategory.Normal),
            ('1', '2') => new Mark(NoteCategory.Normal, NoteType.Critical),
            ('1', '3') => new Mark(NoteCategory.Skip),
            ('5', '1') => new Mark(NoteCategory.Flick),
            ('5', '2') => new Mark(NoteCategory.Normal, LineType: NoteLineType.EaseOut),
            ('5', '3') => new Mark(NoteCategory.Flick, Direction: NoteDirection.Left),
            ('5', '4') => new Mark(NoteCategory.Flick, Direction: NoteDirection.Right),
            ('5', '5' or '6') => new Mark(NoteCategory.Normal, LineType: NoteLineType.EaseIn),
            _ => null,
        };

        /// <summary>
        /// The end of a hold is Normal with a hold number; Chart.Join closes the open hold of that
        /// number when it meets one.
        /// </summary>
        public static Mark? FindLong(char kind) => kind switch
        {
            '1' => new Mark(NoteCategory.Long),
            '2' => new Mark(NoteCategory.Normal),
            '3' => new Mark(NoteCategory.Connection),
            '5' => new Mark(NoteCategory.Hidden),
            _ => null,
        };
    }
}
