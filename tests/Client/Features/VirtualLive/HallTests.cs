/*
 * Plays whole concerts in a running game against a served backend and looks at what a visitor
 * would see, hear of or be able to do. A test opens the hall with "at", the second of the show to
 * begin at, negative before the start. It then calls AwaitHall, which waits until the hall is on
 * and fills the shared field that the rest of the test works with. From there tests leap through
 * the show, wait in game time, press keys or call the hall's own parts. Errors are forgiven while
 * playing, because the content is incomplete, so tests that care about errors search the log for
 * them.
 */
using Velmo.Multiplay;

namespace Velmo.Client.Tests;

/// <summary>Concerts in front of the real server. The small content knows what is said between songs, and of the songs the names alone.</summary>
public sealed class HallTests : ServedTest
{
    /// <summary>
    /// Null until AwaitHall has found the running hall, so call that before anything that reads
    /// this field.
    /// </summary>
    private VirtualLiveController? hall;

    [Fact]
    public void Whatever_is_missing_a_concert_opens_goes_on_and_closes()
    {
        using PlayedGame game = OpenScene(nameof(Hall), new() { ["at"] = "-11.5" });
        AwaitHall(game);
        game.UntilSeen("00:11");
        // Shortly before the first line, so that the greeting comes by the normal course of time
        // and not by the leap itself.
        hall!.LeapTo(3);
        game.UntilSeen("Good evening, harbour!");

        // In the middle of a line, as if one had been away for a while.
        hall.LeapTo(21);
        game.UntilSeen("I opened the logbook for tonight.");
        hall.LeapTo(79);
        game.UntilSeen("Good night!"); // Two say it.
        // Leaves one second to play, so that the hall closes by itself and finds its own way to
        // the menu.
        hall.LeapTo(hall.Length - 1);
        game.Until(() => game.Scene == "OutGame");
        Assert.DoesNotContain(TakeLog(), static call => call.Contains("virtual-live"));
        // Missing songs may well be reported, since AwaitHall forgives errors. What must not
        // happen is that code stumbles over the missing thing itself.
        Assert.DoesNotContain(game.TakeErrors(), static line => line.Contains("NullReference"));
    }

    [Fact]
    public void Somebody_whose_body_is_damaged_leaves_a_free_place()
    {
        const string figure = "damaged";
        string shipped = Path.Join(Folder, "shipped"), bundle = Path.Join(shipped, "Bundles/live_pv/model/character/body/99/0001", figure);
        Directory.CreateDirectory(bundle);
        // A body without normals is readable as files but not usable as a singer, which is the
        // damage this test is about.
        foreach ((string file, byte[] data) in TinyPerson.FilesOf("body", hasNormals: false)) Kt.FileUtility.WriteAllBytes(Path.Join(bundle, file), data);
        Resources.Add(shipped);
        using PlayedGame game = OpenScene(nameof(Hall), new() { ["at"] = "3" }, meanwhile: static () =>
        {
            // Points the first character at the damaged body while the scene is opening, that is,
            // before the hall has loaded its singers. Later the change would come too late to
            // matter.
            if (MasterDataManager.Instance.GetMasterGameCharacter(1) is { } sanna) (sanna.figure, sanna.breastSize) = (figure, "none");
        });
        AwaitHall(game);
        game.UntilSeen("Good evening, harbour!");
        // The talk has begun with the other singer alone: the damaged one has no model at all, not
        // half of one.
        Assert.Single(game.FindAll<PerformerModel>());
        // TakeErrors also empties the list, so the check at the end sees only what happened after
        // this expected error.
        Assert.Contains(game.TakeErrors(), static line => line.Contains(figure));
        hall!.LeapTo(hall.Length - 1);
        game.Until(() => game.Scene == "OutGame");
        Assert.DoesNotContain(game.TakeErrors(), static line => line.Contains("Exception: "));
    }

    /// <summary>After playing up to it, for whoever comes late, and after a minimised window.</summary>
    [Fact]
    public void A_moment_is_one_picture_however_one_came_there()
    {
        // Seconds of the show. All three ways must end at 3 + 3 + 20 = 26, whether the twenty
        // seconds are played, leapt over or spent behind a minimised window. The settling time is
        // played in each of them.
        const int begun = 3, settling = 3, away = 20;
        using PlayedGame game = OpenScene(nameof(Hall), new() { ["at"] = $"{begun}" });
        AwaitHall(game);
        using var window = new Window("Hall", 64, 64, offscreen: true);
        using var device = new GraphicsDevice(window.FindFunction);
        Graphics graphics = GameLoop.Current.Graphics;
        (graphics.Device, graphics.IsResting) = (device, true);
        GameLoop.Current.Display.SetSize(192, 108);
        Camera eyes = hall!.VirtualLiveCameraManager.Camera;
        eyes.FieldOfView = 25; // Stand-ins for singers are small.
        FarAvatarGroup crowd = game.FindAll<FarAvatarGroup>().Single();
        // Four rows of ten, 0.4 apart from x = -1.8 to 1.8, at z = -5 to -2. The division is one
        // of whole numbers. Using i as the last argument gives everybody the same number on each
        // run, which a comparison of pixels needs.
        for (int i = 0; i < 40; i++) crowd.Relayout(new Vector3(i % 10 * 0.4f - 1.8f, 0, i / 10 - 5), default, i);

        // This picture, played through without a break, is the measure for the other two.
        byte[] played = Come(static () => { }, away);
        Assert.Equal(played, Come(() => hall.LeapTo(begun + away), 0));
        Assert.Equal(played, Come(Minimise, 0));
        // The device and the window are disposed of before the game, in reverse order of their
        // declaration, so the game must let go of the device first.
        graphics.Device = null;

        byte[] Come(Action way, int seconds)
        {
            // Each way starts from the same moment, whatever the one before has left behind.
            hall.LeapTo(begun);
            way();
            game.Wait(settling + seconds);
            // Drawing rests during the long waits, and only the one frame that is read below is
            // drawn.
            graphics.IsResting = false;
            game.Step();
            graphics.IsResting = true;
            // Guards the comparison itself: pictures of different moments would differ for a
            // reason that has nothing to do with the way.
            Assert.Equal(begun + settling + away, hall.Elapsed, 0.02f);
            return eyes.Target!.ReadPixels();
        }

        void Minimise()
        {
            // Plays 2.9 seconds, then pauses for 17.1, which makes 20 together. The show's clock
            // has to count the pause, or Come would find it 17.1 seconds behind.
            game.Wait(settling - 0.1);
            GameLoop.Current.Pause();
            game.Wait(away - settling + 0.1);
            GameLoop.Current.Resume();
        }
    }

    /// <summary>Neither a jump that ended behind a minimised window, nor the last gesture of somebody who sings next.</summary>
    [Fact]
    public void What_is_over_leaves_no_trace()
    {
        using PlayedGame game = OpenScene(nameof(Hall), new() { ["at"] = "3" });
        AwaitHall(game);
        // Equal limits take chance out of it: the crowd jumps 0.7 seconds from now. With power 3
        // and gravity 9 it rises to 9 / 18 = 0.5 and is down again after 0.67 seconds.
        hall!.OnTriggerJumpEvent(maxHeight: 1, powerMin: 3, powerMax: 3, gravity: 9, isInfinite: false, duration: 2, cpuRandomTimeMin: 0.7f, cpuRandomTimeMax: 0.7f, autoJumpRandomness: 0);
        game.Wait(1);
        // One second in, the jump is 0.3 seconds old and close to its highest, 0.9 - 0.405 =
        // 0.495.
        float jumped = Height();
        GameLoop.Current.Pause();
        // Longer than the whole event of 2 seconds, so on the first frame after the pause the
        // crowd must stand on the ground already.
        game.Wait(10);
        GameLoop.Current.Resume();
        game.Step();
        float landed = Height();
        game.Wait(1);
        Assert.InRange(jumped, landed + 0.2f, 10);
        // Had the jump merely been held up by the pause, the height would have changed within this
        // last second.
        Assert.Equal(Height(), landed, 0.05f);

        // Kept before unloading, because the test looks at what the talk leaves on the singer's
        // own animator.
        CharacterModel singer = game.FindAll<PerformerModel>().First().Character;
        hall.MasterOfCeremonyManager.UnLoad();
        Assert.Null(singer.GetComponent<Animator>()!.Mix);

        float Height() => game.FindAll<Audience>().Single().Poses[1].W;
    }

    [Fact]
    public void Of_what_others_use_at_once_five_are_seen_and_the_next_one_soon_or_never()
    {
        using PlayedGame game = OpenScene(nameof(Hall), new() { ["at"] = "3" });
        AwaitHall(game);
        MasterVirtualItem item = MasterDataManager.Instance.GetMasterVirtualItemList()!.First(static it => it.EffectExpressionType == EffectExpressionType.flash_effect);
        // Two more than may be seen at once, all in the name of others, as isMine is false.
        for (int i = 0; i < 7; i++) hall!.avatar.UseItem(item, "Somebody", default, default, "", isMine: false);
        game.Until(() => Seen().Length == 5);
        // Time enough for a sixth to slip in wrongly before the count is taken again.
        game.Wait(1);
        ItemEffect[] first = Seen();
        Assert.Equal(5, first.Length);

        // Ends one effect early by taking away its sparks. That frees a place, and one of those
        // waiting takes it, so the count is five again.
        foreach (ParticleSystem sparks in first[0].SceneObject.GetComponentsInChildren<ParticleSystem>()) sparks.Stop(clear: true);
        game.Until(() => Seen().Except(first).Any());
        Assert.Equal(5, Seen().Length);
        game.Until(() => Seen().Length == 0); // By then nobody remembers what the last one was for.
        // Nothing may follow once the last effect has gone, so what was still waiting has been
        // dropped.
        game.Wait(1);
        Assert.Empty(Seen());

        ItemEffect[] Seen() => [.. game.FindAll<ItemEffect>()];
    }

    [Fact]
    public void Light_sets_out_from_where_its_last_way_leads_and_may_be_late()
    {
        using PlayedGame game = OpenScene(nameof(Hall), new() { ["at"] = "-11" });
        AwaitHall(game);
        StageManager stage = hall!.stage;
        // Two orders in the same moment: the second must start from the intensity 1 that the first
        // leads to, not from whatever is lit just now.
        stage.UpdateStageAmbientLight(Color.White, 1, duration: 5, startTime: 0);
        // startTime says how much of the way has already passed. One of 2 seconds is half the way
        // from 1 to 3, so the intensity is at least 2 at once, and the remaining second is over
        // after the wait of 1.1.
        stage.UpdateStageAmbientLight(Color.Black, 3, duration: 2, startTime: 1);
        Assert.InRange(stage.AmbientLight.Intensity, 2, 2.9f);
        game.Wait(1.1);
        Assert.Equal((Color.Black, 3), (stage.AmbientLight.AmbientColor, stage.AmbientLight.Intensity));
    }

    /// <summary>In front of oneself and behind, near and farther off.</summary>
    [Fact]
    public void Names_of_those_near_by_read_rightly_and_are_small()
    {
        using PlayedGame game = OpenScene(nameof(Hall), new() { ["at"] = "3", ["visitors"] = "14" });
        AwaitHall(game);
        Camera eyes = hall!.VirtualLiveCameraManager.Camera;
        // Fourteen visitors and oneself. Names can be judged only when everybody has a body, since
        // avatars arrive after their players.
        game.Until(() => hall.PlayerManager.Players.Count == 15 && hall.PlayerManager.Players.All(static it => it.Avatar is not null));
        game.Wait(0.1);
        Text[] names = [.. hall.PlayerManager.Players.Select(static it => it.UserNameMesh).Where(static it => it.SceneObject.ActiveInHierarchy)];
        // Fewer than the fifteen in the room: names farther off are hidden, and at least two must
        // remain for the loop to prove something.
        Assert.InRange(names.Length, 2, 12);
        foreach (Text name in names)
        {
            // The same right-hand side as the camera's means that the name faces it and is not
            // mirrored, also for those behind.
            Assert.Equal(0, Vector3.Distance(eyes.Transform.Right, name.Transform.Right), 0.01f);
            Vector3 middle = name.Transform.Position, line = name.Transform.TransformPoint(new Vector3(0, name.FontSize, 0));
            // Height of a letter divided by its distance, which is how large it looks. The range
            // must hold near and far, so names have to grow with distance.
            Assert.InRange(Vector3.Distance(middle, line) / Vector3.Distance(middle, eyes.Transform.Position), 0.02f, 0.045f);
        }
    }

    [Fact]
    public void Keys_alone_reach_all_that_one_can_do()
    {
        using PlayedGame game = OpenScene(nameof(Hall), new() { ["at"] = "3" });
        AwaitHall(game);
        KeyFinger finger = game.FindAll<KeyFinger>().Single();
        foreach (string button in (string[])["penlightButton", "itemButton", "stampButton", "actionButton"])
        {
            // The condition itself presses Tab on each try and so walks through the controls until
            // the wanted one is held. It does not depend on their order.
            game.Until(() =>
            {
                game.Press(Key.Tab);
                return finger.Held?.Name == button;
            });
            game.Press(Key.Enter);
            game.Until(() => game.FindAll<VirtualLiveSelectorBase>().Any(static it => it.IsOpen));
            game.Wait(0.5);
            game.Press(Key.Right);
            Assert.NotNull(finger.Held?.GetComponentInParent<VirtualLiveSelectorBase>()); // Arrows choose there, and nobody walks.
            game.Press(Key.Escape);
            // The next round must not begin while the old choice is still open, or Tab would move
            // inside it.
            game.Until(() => !game.FindAll<VirtualLiveSelectorBase>().Any(static it => it.IsOpen));
            game.Wait(0.5);
        }

        // Stays 0 until the view reports a chosen movement, whose number is above 0.
        int moved = 0;
        game.FindAll<ScreenLayerVirtualLiveFrontView>().Single().OnEmoteAction += id => moved = id;
        game.Until(() =>
        {
            game.Press(Key.Tab);
            return finger.Held?.Name == "actionButton";
        });
        game.Press(Key.Enter);
        game.Wait(0.5);
        game.Press(Key.Right);
        game.Press(Key.Enter);
        game.Until(() => moved > 0);
    }

    [Fact]
    public void A_thumb_that_pushes_at_once_walks()
    {
        using PlayedGame game = OpenScene(nameof(Hall), new() { ["at"] = "3" });
        AwaitHall(game);
        game.Wait(1);
        game.ReadHelp();
        // Taken after the help has been read and the wait is over, so that only the push accounts
        // for the distance.
        Vector3 place = hall!.PlayerManager.MyPlayer!.Transform.Position;
        GameLoop.Current.Devices.Press(new Vector2(200, 200), device: PointerDevice.Finger);
        // The finger moves on almost at once. A stick that first waits to tell a tap from a push
        // would lose this one.
        game.Wait(0.02);
        GameLoop.Current.Devices.Move(new Vector2(350, 200), device: PointerDevice.Finger);
        game.Wait(1);
        Assert.True(Vector3.Distance(place, hall.PlayerManager.MyPlayer.Transform.Position) > 0.5f);
    }

    [Fact]
    public void One_walks_on_while_a_part_gives_way_to_the_next()
    {
        using PlayedGame game = OpenScene(nameof(Hall), new() { ["at"] = "25" });
        AwaitHall(game);
        // First out of any change that is still going on after the opening, then into the next
        // one, so the test catches a change at its beginning.
        game.Until(() => !hall!.IsTransitionState);
        game.ReadHelp();
        game.Until(() => hall!.IsTransitionState);
        (Vector3 place, float sea) = (hall!.PlayerManager.MyPlayer!.Transform.Position, LiveMonitor.MusicTime);
        game.Hold(0.5, Key.Left);
        Assert.NotEqual(place, hall.PlayerManager.MyPlayer.Transform.Position);
        // Time must run on at its usual pace through the change: half a second held is half a
        // second of music time, neither a halt nor a jump.
        Assert.Equal(sea + 0.5, LiveMonitor.MusicTime, 0.05);
    }

    [Fact]
    public void A_talk_goes_on_without_whoever_cannot_come()
    {
        using PlayedGame game = OpenScene(nameof(Hall), new() { ["at"] = "3" });
        AwaitHall(game);
        // The third talk of the programme. Its first singer is removed at once and before the
        // leap, so the talk already begins without them.
        MasterOfCeremonyData farewell = hall!.BootData.VirtualLiveDataList.OfType<MCData>().ElementAt(2).MasterOfCeremonyData;
        hall.vlResource.GetCharacter(farewell.characterSpawnEvents![0].Character3dId)!.SceneObject.DestroyImmediate();
        hall.LeapTo(66);
        game.UntilSeen("What did they say?");
    }

    [Fact]
    public void An_error_that_leads_to_the_title_leaves_no_hall_behind()
    {
        using PlayedGame game = OpenScene(nameof(Hall), new() { ["at"] = "3" });
        AwaitHall(game);
        Assert.True(Screen.StaysAwake);
        // Goes straight to the title, as an error does, and not through the hall's own exit. What
        // the hall has taken must be given back on this way too.
        SceneManager.Instance.RequestScene(SceneManager.Scene.Title);
        game.Until(() => game.Scene == "Title");
        Assert.False(Screen.StaysAwake);
        Assert.Null(VirtualLivePlayerManager.Instance.OrNone());
    }

    [Fact]
    public void Whoever_cannot_pay_for_a_thing_is_offered_coins()
    {
        using PlayedGame game = OpenScene(nameof(Hall), new() { ["at"] = "3", ["opens"] = "item" });
        AwaitHall(game);
        game.Until(() => !game.IsPreparing);
        // The hall pays from this cached number. The view has to be told, since it does not follow
        // the field by itself.
        hall!.VirtualCoinCache = 0;
        hall.VirtualLiveFrontView.UpdateCoin();
        // Lets the choice of items, opened by "opens", come to rest, so that the cell is where the
        // tap goes.
        game.Wait(2.5);
        game.ReadHelp();
        game.TapAt(Canvas.PlaceOf(game.FindAll<VirtualLiveItemCell>().First().GetComponent<CustomButton>()!.RectTransform));
        Assert.Single(game.FindAll<VirtualLiveCoinExchangeConfirmDialog>());
    }

    [Fact]
    public void Stamps_of_others_pop_up_over_their_heads()
    {
        using PlayedGame game = OpenScene(nameof(Hall), new() { ["at"] = "3", ["visitors"] = "14" });
        AwaitHall(game);
        game.Until(() => hall!.PlayerManager.Players.Count == 15 && hall.PlayerManager.Players.All(static it => it.Avatar is not null));
        IVirtualLivePlayer somebody = hall!.PlayerManager.Players.First(static it => !it.IsMine);
        // Hands the stamp over as if it had just come from that player's own game, without a
        // second client.
        hall.PlayerManager.OnReceiveAction(new CallInfo(somebody.RoomPlayer!, 0, null!), new ActionParam(ActionType.Stamp, MasterDataManager.Instance.GetMasterStampMap()!.Keys.First()));
        StampView? stamp = null;
        // Stamp views also exist while nothing is shown, and a scale above 0 marks the one that is
        // open. SingleOrDefault throws if two are open at once, so the stamp has to appear over
        // one head only.
        game.Until(() => (stamp = game.FindAll<StampView>().SingleOrDefault(static it => it.SceneObject.FindDeep("view")!.Transform.LocalScale.X > 0)) is not null);
        game.Wait(0.3);
        Vector3 above = stamp!.Transform.Position - somebody.UserNameMesh.Transform.Position;
        // Measured against the sender's name: straight above it, 0.1 to 0.5 higher.
        Assert.Equal(0, new Vector2(above.X, above.Z).Length(), 0.01f);
        Assert.InRange(above.Y, 0.1f, 0.5f);
        Assert.NotNull(stamp.GetComponent<Canvas>()); // Or no camera would draw it.
    }

    /// <summary>
    /// Fills the field on each try and stops when there is a hall that is on. Two halls at a time
    /// would make SingleOrDefault throw. Errors are forgiven first, since loading already reports
    /// missing songs.
    /// </summary>
    private void AwaitHall(PlayedGame game)
    {
        game.ForgivesErrors = true;
        game.Until(() => (hall = game.FindAll<VirtualLiveController>().SingleOrDefault()) is { IsOn: true });
    }
}
