/*
 * Lets a second player, Ann, join the room of the played game and send chat, moves and actions as
 * raw calls, then checks what the played game makes of them. Meet opens the room, invites her and
 * waits until she is among the players, so it comes first in each test. View and Place build the
 * numbers and bytes her calls need, and BalloonText and AssertInside read the result from the
 * screen. Dispose sends her away before the game's own cleaning up.
 */
using Velmo.Multiplay;
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo.Client.Tests;

/// <summary>Another game in the room sends whatever it likes.</summary>
public sealed class SquareVisitorsTests : ServedTest
{
    /// <summary>
    /// Serves as the id of each thing she wears and of each action she sends.
    /// </summary>
    private const int Anything = 987_654;

    /// <summary>
    /// Set by Meet and null until then. View reads her number from it, so it cannot be used
    /// earlier.
    /// </summary>
    private OtherGame ann = null!;

    private static VirtualLivePlayerManager People => VirtualLivePlayerManager.Instance!;

    private static VirtualLiveLobbyController Square => VirtualLiveLobbyController.Instance!;

    /// <summary>
    /// Tags and braces stay as typed, \r and \n become a blank each, the mark that turns the
    /// direction goes, and a letter keeps two combining marks. Text ends after 60 signs: twelve
    /// times "word " is 60, and trimming leaves 59, while 60 times W stays whole.
    /// </summary>
    [Fact]
    public void Whatever_others_say_can_be_read_and_stays_in_its_frame()
    {
        using PlayedGame game = Meet();
        (string Sent, string Shown)[] lines =
        [
            ("<size=300>X", "<size=300>X"), ("</color>", "</color>"), ("{0}", "{0}"), ("a\r\nb", "a  b"), ("\u202egnol", "gnol"), ($"e{new string('\u0301', 50)}", "e\u0301\u0301"),
            (string.Concat(Enumerable.Repeat("word ", 60)), string.Concat(Enumerable.Repeat("word ", 12)).Trim()), ("What an idiot.", "What an ***."), (new string('W', 60), new string('W', 60)),
        ];
        foreach ((string sent, string shown) in lines)
        {
            ann.Call(RemoteCallNames.RoomChat, CallTarget.All, sent, TimeUtility.GetCurrentTimestamp());
            game.Until(() => BalloonText(game) == shown);
            game.Wait(0.5);
            // Being longer than what was sent tells the log's line, which has the name in front,
            // from the balloon's text, which ends the same way.
            Assert.Contains(game.Texts, it => it.Length > shown.Length && it.EndsWith(shown, StringComparison.Ordinal)); // In the log, behind the name.
            AssertInside(game.FindAll<VirtualLiveLobbyChatBalloon>().Single());
            foreach (VirtualLiveLobbyChatLogCell cell in game.FindAll<VirtualLiveLobbyChatLogCell>()) AssertInside(cell);
        }

        // Read before the flood, when the log must hold one line for each of the nine sent. After
        // it, the count must stand at MostLines.
        int known = Square.ChatWindow!.LineCount;
        ann.Call(RemoteCallNames.RoomChat, CallTarget.All, " \n\u3000\u200b", TimeUtility.GetCurrentTimestamp());
        for (int i = 0; i < 500; i++) ann.Call(RemoteCallNames.RoomChat, CallTarget.All, $"line {i}", TimeUtility.GetCurrentTimestamp());
        // Nothing waits between the 500 calls, so the last text in the balloon is the sign that
        // the flood has come through.
        game.Until(() => BalloonText(game) == "line 499");
        Assert.Equal((lines.Length, VirtualLiveLobbyChatWindow.MostLines), (known, Square.ChatWindow.LineCount));
    }

    [Fact]
    public void A_balloon_at_the_edge_points_to_whoever_speaks()
    {
        using PlayedGame game = Meet();
        IVirtualLivePlayer visitor = People.Players.Single(it => it.UserId == ann.Me.UserId);
        foreach (int side in (int[])[-1, 1])
        {
            Transform eye = Square.LobbyCamera.ViewCamera.Transform;
            // Left and right are those of the camera: she is sent 3.5 units along its right axis,
            // or against it when side is -1.
            ann.Say(RoomHubCalls.Move, View, Place(People.MyPlayer!.Transform.Position + eye.Right * 3.5f * side));
            game.Wait(5);
            ann.Call(RemoteCallNames.RoomChat, CallTarget.All, $"See you inside on the side {side}!", TimeUtility.GetCurrentTimestamp());
            // The balloon of the side before may still be up, so the wait looks for the text of
            // this side.
            game.Until(() => BalloonText(game).Contains($"{side}!"));
            game.Wait(0.5);
            VirtualLiveLobbyChatBalloon balloon = game.FindAll<VirtualLiveLobbyChatBalloon>().Single();
            float tail = balloon.GetComponentsInChildren<Box>().Single(static it => it.SceneObject.Name == "tail").RectTransform.AnchoredPosition.X;
            // Multiplying by side lets one check do for both: a tail at -60 on the left counts as
            // 60, and one on the wrong side is negative.
            Assert.True(tail * side > 50, $"{tail} for somebody at {balloon.LobbyToUIPosition(visitor.Transform.Position)}");
        }
    }

    [Fact]
    public void Keys_find_who_stands_there_and_each_profile_bears_its_own_name()
    {
        using PlayedGame game = Meet();
        for (int i = 0; i < 2; i++)
        {
            // The condition itself presses Tab, so each time it is asked the finger moves on,
            // until it holds a place in the world and not a button.
            game.Until(() =>
            {
                game.Press(Key.Tab);
                return game.FindAll<KeyFinger>().Single().Held is KeyPlace;
            });
            game.Press(Key.Enter);
            game.Until(static () => Square.LayerHUD!.IsShowPlayerInfo);
            game.Wait(0.5);
            game.FindAll<VirtualLiveLobbyPlayerInfo>().Single().OnClickPlayerDetail();
            game.Until(() => game.FindAll<OtherProfile>().Any());
            game.Wait(1);
            // Compared with the player's own name, which must not stand on the profile of somebody
            // else.
            Assert.NotEqual(UserDataManager.Instance.information!.userGamedata!.name, game.FindAll<PlayerNameField>().Single().Content);
            game.Press(Key.Escape);
            // The next round waits for a profile to appear. If this one were still there, that
            // wait would end at once with the wrong profile.
            game.Until(() => !game.FindAll<OtherProfile>().Any());
        }
    }

    [Fact]
    public void Whatever_others_wear_and_do_is_replaced_or_left_out_and_nobody_stands_in_the_sea()
    {
        using PlayedGame game = Meet();
        VirtualLivePlayer visitor = (VirtualLivePlayer)People.Players.Single(it => it.UserId == ann.Me.UserId);
        // An avatar has to come although none of the ids she wears is known.
        game.Until(() => visitor.Avatar is not null);
        Square.LayerHUD!.ShowPlayerInfo(visitor);
        game.Wait(0.5);
        Assert.Equal(2, game.Texts.Count(it => it == visitor.RoomPlayer!.NickName)); // Below her feet, and on the panel.
        // From here on she is muted, so what she says next must not reach the log.
        game.TapAt(Canvas.PlaceOf(game.FindAll<CustomButton>().Single(static it => it.SceneObject.Name == "muteButton").RectTransform));
        ann.Call(RemoteCallNames.RoomChat, CallTarget.All, "Nobody hears me", TimeUtility.GetCurrentTimestamp());
        foreach (ActionType type in Enum.GetValues<ActionType>()) ann.Call(RemoteCallNames.VirtualLiveLobbyAction, CallTarget.Others, new ActionParam(type, Anything));
        // A cast lets an enum carry any number, so the action's type can be as strange as its id.
        ann.Call(RemoteCallNames.VirtualLiveLobbyAction, CallTarget.Others, new ActionParam((ActionType)77, 1));
        // Far outside, not a number, too large to reckon with, and once a place nearer by.
        foreach (Vector3 place in (Vector3[])[new(300, 40, -200), new(float.NaN, 0, 0), new(1e30f, 0, 0), new(-9, 0, 14)])
        {
            ann.Say(RoomHubCalls.Move, View, Place(place));
            for (int i = 0; i < 60; i++)
            {
                // Looked at in each of 60 frames and not just at the end, since she must not cross
                // forbidden ground on her way either.
                game.Step();
                Vector3 at = visitor.Transform.Position;
                Assert.True(SquarePlan.Instance.Ground.IsFree(new(at.X, at.Z)) && at.Y < 0.2f, $"{at}");
            }
        }

        // Checked last, after 240 frames in which the calls from above had time to arrive and take
        // effect.
        Assert.Equal(0, Square.ChatWindow!.LineCount);
        Assert.Empty(game.FindAll<VirtualLiveLobbyStamp>());
        Assert.Equal(AvatarConfig.IdleMotion.assetbundleName, visitor.Avatar!.CurrentAnimationName);
    }

    public override void Dispose()
    {
        // Null if Meet failed before inviting her. The cleaning up must then still reach the base
        // class.
        ann?.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// The actor's number takes the thousands: the first object of actor 2 is 2001. Moves must
    /// carry the same number as MakeObject did, or they would not be about her.
    /// </summary>
    private int View => ann.Me.ActorNumber * 1000 + 1;

    /// <summary>
    /// The order is part of the message: position, rotation, scale. Meet cuts it after 28 bytes,
    /// three and four floats of four bytes each, and so leaves the scale out.
    /// </summary>
    private static byte[] Place(Vector3 place)
    {
        var numbers = new NetworkStream();
        numbers.Write(place);
        numbers.Write(Quaternion.Identity);
        numbers.Write(Vector3.One);
        return numbers.Written.ToArray();
    }

    /// <summary>
    /// Without a balloon the text is empty, so callers can wait for one. Two balloons at once make
    /// SingleOrDefault throw.
    /// </summary>
    private static string BalloonText(PlayedGame game) => game.FindAll<VirtualLiveLobbyChatBalloon>().SingleOrDefault()?.GetComponentInChildren<Text>()!.Content ?? "";

    /// <summary>No letter leaves its place.</summary>
    private static void AssertInside(Component shown)
    {
        // Empty texts are left out because the message below is put together even when the check
        // holds, and Max throws on a list without lines.
        foreach (Text text in shown.GetComponentsInChildren<Text>().Where(static it => it.Content.Length > 0))
        {
            var lines = new List<Rect>();
            text.Layout.AddRects(0, text.Content.Length, lines);
            Vector2 room = text.RectTransform.Size + new Vector2(12, 1); // Blanks at the end of a line are not seen.
            Assert.True(text.PreferredHeight <= room.Y && lines.TrueForAll(it => it.Size.X <= room.X), $"\"{text.Content}\" needs {lines.Max(static it => it.Size.X)} × {text.PreferredHeight} in {room}");
        }
    }

    /// <summary>She wears and shows what nobody has.</summary>
    private PlayedGame Meet()
    {
        // Her object is made only after the player's own is there, and ann is set before View is
        // asked for. The last wait lets tests look her up among the players at once.
        PlayedGame game = OpenScene(nameof(PlazaRoom), new() { ["private"] = "True" });
        game.ForgivesErrors = true; // The small content has the names of the songs alone.
        game.Until(static () => VirtualLivePlayerManager.Instance.OrNone()?.MyPlayer is not null);
        var look = new PropertyTable { [PLACE] = (int)VirtualLivePlayerProperty.Place.VirtualLiveLobby, [POSITION_INDEX] = 3 };
        foreach (string key in (string[])[AVATAR_COSTUME_ID, AVATAR_ACCESORY_ID, AVATAR_SKIN_COLOR_ID, AVATAR_COORDINATE_ID, AVATAR_PENLIGHT_ID, CARD_ID, MAIN_HONOR_ID]) look[key] = Anything;
        ann = Invite(game, "Ann", look);
        ann.Say(RoomHubCalls.MakeObject, View, VirtualLivePlayerManager.PLAYER_PREFAB_PATH, Place(new(1, 0, 1))[..28]);
        game.Until(() => People.Players.Any(it => it.UserId == ann.Me.UserId));
        game.Wait(1);
        return game;
    }
}
