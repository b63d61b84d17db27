using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>The button of one category of a kind of items: it puts the first of them in view.</summary>
public abstract class CategoryPresenter<TCategory, TCatalogue, TInventoryConfig> : ComponentPresenter<TCategory>
    where TCategory : struct, Enum
    where TCatalogue : CategorisedCatalogue<TCategory, TInventoryConfig>
    where TInventoryConfig : InventoryConfig, IHaveCategory<TCategory>
{
    [AutoGet(AutoGetStrategy.Children)]
    internal LocaliseText? _label;

    /// <summary>Lit while the item in view is of this category.</summary>
    [AutoGet]
    internal TabButton _tab = null!;

    /// <summary>With an icon, only the chosen category has room for its name.</summary>
    [Serialized]
    internal Image? _image;

    [Serialized]
    internal GenericDictionary<TCategory, Sprite> _icons = [];

    [Inject]
    protected GlobalModel GlobalModel { get; private set; } = null!;

    [Inject]
    protected TCatalogue Catalogue { get; private set; } = null!;

    [Inject]
    private NotificationPipsFacade _notificationPipsFacade = null!;

    public IObservable<System.Reactive.Unit> OnClickAsObservable() => _tab.OnClickAsObservable();

    public override IEnumerable<IDisposable> BindInternal(TCategory model)
    {
        _image?.Sprite = _icons[model];
        yield return GlobalModel.LoadoutPresetsModel.ViewedInventoryInstance.Subscribe(viewed =>
            SetHighlight(model, viewed)
        );
        yield return OnClickAsObservable()
            .Subscribe(_ =>
            {
                SetGlobalBool(model);
                SetViewedInventoryInstance(model);
            });
        _label.OrNull()?.SetLocalisationKey(CategoryNames.Of(model));
        yield return GetComponentsBinder<NotificationPip>.BindComponents(
            SceneObject,
            _notificationPipsFacade.GetNotificationPip(GetNotificationPipPath(model))
        );
    }

    protected virtual void SetGlobalBool(TCategory category) { }

    protected virtual bool IsChosen(TCategory category, TInventoryConfig viewed) =>
        EqualityComparer<TCategory>.Default.Equals(category, viewed.Category);

    protected virtual void SetViewedInventoryInstance(TCategory category)
    {
        if (Catalogue.TryGetFirstInstance(category, out var first))
        {
            GlobalModel.LoadoutPresetsModel.ViewedInventoryInstance.Value = first;
        }
    }

    protected virtual string GetNotificationPipPath(TCategory category) =>
        InventoryNotificationPipPaths.GetNotificationPipPath<TInventoryConfig>(category);

    /// <summary>An item of another kind changes nothing.</summary>
    private void SetHighlight(TCategory category, InventoryInstance? viewed)
    {
        if (viewed?.Config is TInventoryConfig config)
        {
            var isChosen = IsChosen(category, config);
            _tab.SetHighlightState(isChosen);
            if (_image is not null)
            {
                _label.OrNull()?.SceneObject.IsActive = isChosen;
            }
        }
    }
}
