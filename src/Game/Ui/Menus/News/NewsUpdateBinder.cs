using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>A page of the post: a list, and the letter that is open. What has been in sight counts as read.</summary>
public abstract class NewsUpdateBinder : Component, IPostInject, IHaveData
{
    [Serialized]
    internal INewsUpdateItemButtonCollectionPresenter _buttonCollectionPresenter = null!;

    [Serialized]
    internal INewsUpdateItemDetailPresenter _detailPresenter = null!;

    /// <summary>Its false object shows while there is no post.</summary>
    [Serialized]
    internal BoolActivateSceneObjectPresenter _hasItems = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    private INewsUpdateItem? _selected;

    public bool HasData => Items.Count > 0;

    protected abstract ReactiveCollection<INewsUpdateItem> Items { get; }

    /// <summary>What is open at first.</summary>
    protected virtual INewsUpdateItem? First => Items.FirstOrDefault();

    public void PostInject()
    {
        _buttonCollectionPresenter.ButtonClicked.Subscribe(Select).AddTo(this);
        _buttonCollectionPresenter.Bind(Items).AddTo(SceneObject);
        Items
            .ObserveCountChanged(notifyCurrentCount: true)
            .Subscribe(count =>
            {
                _hasItems.Bind(count > 0);
                if (_selected is null || !Items.Contains(_selected))
                {
                    Select(First);
                }
            })
            .AddTo(this);
    }

    protected override void Update()
    {
        if (_selected is { } item)
        {
            _globalModel.ViewedItemsState.SetViewed(item.NotificationPipPath);
        }
    }

    private void Select(INewsUpdateItem? item)
    {
        _selected?.IsSelected.Value = false;
        _selected = item;
        _detailPresenter.Bind(item);
        item?.IsSelected.Value = true;
    }
}

public sealed class PlayFabNewsBinder : NewsUpdateBinder
{
    [Inject]
    private PlayFabNewsFacade _playFabNewsFacade = null!;

    protected override ReactiveCollection<INewsUpdateItem> Items => _playFabNewsFacade.NewsItemModels;

    protected override INewsUpdateItem? First => _playFabNewsFacade.ShowOnLaunch ?? base.First;
}

public sealed class PlayFabInventoryAnnotationBinder : NewsUpdateBinder
{
    [Inject]
    private PlayFabInventoryAnnotationFacade _playFabInventoryAnnotationFacade = null!;

    protected override ReactiveCollection<INewsUpdateItem> Items => _playFabInventoryAnnotationFacade.AnnotationItems;
}
