/*
 * Queues dialogs in a chain player and plays them one after another. A queued dialog exists from
 * the start but stays at scale zero until its turn; Play takes a condition that may refuse a
 * dialog and a callback for the end. A player that has finished or was discarded is handed out
 * again by the manager.
 */
namespace Velmo.Client.Tests;

public class ChainDialogPlayerTests : ScreenTest
{
    private int finished;

    private IReadOnlyList<SceneObject> Dialogs => Manager.GetLayerObject(DisplayLayerType.Layer_Dialog)!.Children;

    /// <summary>
    /// The numbers are: dialogs queued, dialogs expected to show, then the indexes refused. With 3
    /// queued and index 1 refused, 2 are seen.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    [InlineData(3, 3)]
    [InlineData(3, 2, 1)]
    [InlineData(3, 0, 0, 1, 2)]
    public void Dialogs_follow_each_other(int count, int shown, params int[] refused)
    {
        ChainDialogPlayer player = Manager.CreateChainDialogPlayer();
        List<DialogBase> chain = [];
        for (int i = 0; i < count; i++) chain.Add(player.Chain1ButtonDialog<Common1ButtonDialog>()!);
        // There is no template for -1: the call gives null and the chain does not grow.
        Assert.Null(player.Chain1ButtonDialog<DialogBase>((DialogType)(-1), null));
        Step(10);
        Assert.All(Dialogs, dialog => Assert.Equal(Vector3.Zero, dialog.FindByPath("windowObject")!.Transform.LocalScale));

        player.Play(dialog => !refused.Contains(chain.IndexOf(dialog)), () => finished++);
        int seen = 0;
        // With nothing to show, the callback has to come within Play itself, so the loop is
        // skipped and seen stays 0. A chain that stalls ends in a failed assertion, not in an
        // endless loop.
        for (; finished == 0; seen++)
        {
            Step(10);
            Assert.Single(chain, dialog => !dialog.IsDestroyed && dialog.CurrentState == DialogState.Show);
            player.CurrentDialog!.Close();
            Step(10);
        }

        Step(10);
        Assert.Equal((shown, 1, 0), (seen, finished, Dialogs.Count));
        Assert.Same(player, Manager.CreateChainDialogPlayer());
        // The player was lent out by the call before and cannot be given twice.
        Assert.NotSame(player, Manager.CreateChainDialogPlayer());
    }

    [Fact]
    public void The_end_of_a_chain_can_begin_the_next()
    {
        ChainDialogPlayer first = Manager.CreateChainDialogPlayer();
        DialogBase? second = null;
        // The empty chain ends at once and runs the callback inside Play. The player must be free
        // by then, since next is first again.
        first.Play(null, () =>
        {
            ChainDialogPlayer next = Manager.CreateChainDialogPlayer();
            second = next.Chain1ButtonDialog<Common1ButtonDialog>();
            next.Play(null, null);
        });
        Assert.NotNull(second);
        Assert.Same(second, first.CurrentDialog);
    }

    [Fact]
    public void What_was_queued_in_vain_leaves_nothing_behind()
    {
        ChainDialogPlayer player = Manager.CreateChainDialogPlayer();
        player.Chain1ButtonDialog<Common1ButtonDialog>();
        // Without Play no dialog would ever be closed, so Discard has to remove them and give the
        // player back.
        player.Discard();
        Step();
        Assert.Empty(Dialogs);
        Assert.Same(player, Manager.CreateChainDialogPlayer());
    }
}
