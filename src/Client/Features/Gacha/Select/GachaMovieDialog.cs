namespace Velmo;

/// <summary>The movie of a draw, large.</summary>
public sealed class GachaMovieDialog : Common1ButtonDialog
{
    [Part] private readonly GachaMovie movie = null!;
    private MasterGacha? master;

    public void Setup(MasterGacha gacha) => master = gacha;

    public override void OnClickOK() => Leave().Forget();

    /// <summary>Not earlier: opening shall be smooth.</summary>
    protected override void OnFinishOpenAnimationCallback()
    {
        base.OnFinishOpenAnimationCallback();
        movie.Show(master).Forget();
    }

    /// <summary>Whoever opened it may want to go on with the same movie.</summary>
    private async Task Leave()
    {
        await movie.Show(null);
        if (this.IsAlive()) base.OnClickOK();
    }
}
