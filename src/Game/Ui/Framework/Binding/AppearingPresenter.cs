namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>A presenter that acts each time it comes into sight. Screens are put up hidden, and that does not count.</summary>
public abstract class AppearingPresenter<TModel> : ComponentPresenter<TModel>
    where TModel : class
{
    private TModel? _model;
    private bool _hasAppeared;

    public override IEnumerable<IDisposable> BindInternal(TModel model)
    {
        _model = model;
        return [];
    }

    protected abstract void OnAppeared(TModel model);

    protected override void OnEnable() => _hasAppeared = true;

    protected override void Update()
    {
        if (_hasAppeared && _model is not null)
        {
            _hasAppeared = false;
            OnAppeared(_model);
        }
    }
}
