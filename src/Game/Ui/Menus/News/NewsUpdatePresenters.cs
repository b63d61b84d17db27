using System.Reactive.Subjects;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>An entry in the list of the post, with a badge until it has been read.</summary>
public sealed class INewsUpdateItemButtonPresenter : ComponentPresenter<INewsUpdateItem>
{
    [AutoGet]
    internal SmartButton _smartButton = null!;

    [Serialized]
    internal LocaliseText _buttonText = null!;

    [Serialized]
    internal LocaliseText _titleText = null!;

    [Serialized]
    internal BoolActivateSceneObjectPresenter _isSelectedPresenter = null!;

    [Serialized]
    internal NotificationPipPresenter _notificationPipPresenter = null!;

    [Inject]
    private NotificationPipsFacade _notificationPipsFacade = null!;

    public IObservable<System.Reactive.Unit> OnClickAsObservable() => _smartButton.OnClickAsObservable();

    public override IEnumerable<IDisposable> BindInternal(INewsUpdateItem model)
    {
        _buttonText.SetLocaliser(model.NewsUpdateButtonText);
        _titleText.SetLocaliser(model.NewsUpdateTitleText);
        yield return _notificationPipPresenter.Bind(_notificationPipsFacade.GetNotificationPip(model));
        yield return _isSelectedPresenter.Bind(model.IsSelected);
    }
}

public sealed class INewsUpdateItemButtonCollectionPresenter
    : CollectionPresenter<INewsUpdateItem, INewsUpdateItemButtonPresenter>
{
    private readonly Subject<INewsUpdateItem> _buttonClicked = new();

    public IObservable<INewsUpdateItem> ButtonClicked => _buttonClicked;

    protected override IDisposable OnSubPresenterAdded(
        INewsUpdateItemButtonPresenter subPresenter,
        INewsUpdateItem model
    ) => subPresenter.OnClickAsObservable().Subscribe(_ => _buttonClicked.OnNext(model));
}

/// <summary>The open letter.</summary>
public class INewsUpdateItemDetailPresenter : ComponentPresenter<INewsUpdateItem>
{
    [Serialized]
    internal LocaliseText _titleText = null!;

    [Serialized]
    internal LocaliseText _bodyText = null!;

    public override IEnumerable<IDisposable> BindInternal(INewsUpdateItem model)
    {
        _titleText.SetLocaliser(model.NewsUpdateTitleText);
        _bodyText.SetLocaliser(model.NewsUpdateDescriptionText);
        return [];
    }
}

/// <summary>Opens its screen at the first page that has something to show.</summary>
public sealed class NewsUpdateTabPresenter : Component
{
    [AutoGet]
    internal TabViewButtons _tabViewButton = null!;

    private bool _hasAppeared;

    protected override void OnEnable() => _hasAppeared = true;

    protected override void Update()
    {
        if (!_hasAppeared)
        {
            return;
        }

        _hasAppeared = false;
        Array
            .Find(_tabViewButton._configs, page => page.TabView.SceneObject.GetInChildren<IHaveData>(true)!.HasData)
            .TabButton?.Select();
    }
}
