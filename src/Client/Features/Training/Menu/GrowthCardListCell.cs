namespace Velmo;

/// <summary>A card that can grow. Where cards are trained, those that are done say so.</summary>
public sealed class GrowthCardListCell : CardListCell
{
    [Part] private readonly SceneObject isTrainingObj = null!;

    public override void Setup(
        CardThumbnailViewDataBase data, Action<CardThumbnailViewDataBase>? onClick, Action<CardThumbnailViewDataBase>? onLongPress)
    {
        base.Setup(data, onClick, onLongPress);
        isTrainingObj.SetActive(data is ViewData { ShowsTraining: true, IsTraining: true });
    }

    public sealed class ViewData(UserCard userCard, bool showsTraining) : CardThumbnailViewDataBase(userCard)
    {
        public bool ShowsTraining { get; } = showsTraining;
    }
}
