using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Shows the current tip, and keeps the tips changing while it is enabled.</summary>
public sealed class LoadingTipPresenter : ComponentPresenter<LoadingTipRoot.Model>
{
    [Serialized]
    internal Text _loadingTip = null!;

    private LocalisationFacade _localisation = null!;
    private LoadingTipRoot.Model? _model;

    public override IEnumerable<IDisposable> BindInternal(LoadingTipRoot.Model model)
    {
        _loadingTip.Value = "";
        yield return model
            .CurrentTip.Where(tip => tip.Key is not null)
            .Subscribe(tip => _localisation.Localise(_loadingTip, (LocalisationKey)tip.Key));
        model.UpdatePresenter(this, IsActiveAndEnabled);
    }

    protected override void OnEnable() => _model?.UpdatePresenter(this, true);

    protected override void OnDisable() => _model?.UpdatePresenter(this, false);

    [Inject]
    private void Inject(LoadingTipRoot.Model model, LocalisationFacade localisation)
    {
        (_model, _localisation) = (model, localisation);
        this.Bind(_model).AddTo(this);
    }
}
