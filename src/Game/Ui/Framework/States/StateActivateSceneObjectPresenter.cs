using System.Reactive.Disposables;
using Engine.Content;
using Engine.Scenes;
using Engine.Tweening;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Has an object for each state, and shows that of the state to which it is bound.</summary>
public class StateActivateSceneObjectPresenter<TState>
    : ComponentPresenter<TState>,
        IPresenter<AnimatedReactiveProperty<TState>>
    where TState : notnull
{
    /// <summary>After the counting and filling of the same change, which have the order 0.</summary>
    private const int SwitchOrder = 1;

    [Serialized]
    internal GenericDictionary<TState, SceneObject> _stateParents = [];

    private SceneObject? _shown;

    public override IEnumerable<IDisposable> BindInternal(TState model)
    {
        if (_stateParents.ContainsKey(model))
        {
            Show(model);
            yield return Disposable.Create(HideAll);
        }
    }

    IEnumerable<IDisposable> IPresenter<AnimatedReactiveProperty<TState>>.BindInternal(
        AnimatedReactiveProperty<TState> model
    )
    {
        var binding = new BooleanDisposable();
        yield return binding;
        yield return model.Subscribe(change =>
            change.AddTween(SwitchOrder, Tween.Call(0, () => ShowIfBound(change.NewValue)))
        );
        yield return Disposable.Create(HideAll);

        void ShowIfBound(TState state)
        {
            if (!binding.IsDisposed)
            {
                Show(state);
            }
        }
    }

    /// <summary>One that was bound while its object was inactive keeps what it shows.</summary>
    protected override void Awake()
    {
        if (_shown is null)
        {
            HideAll();
        }
    }

    private void Show(TState state) => ShowOnly(_stateParents.TryGetValue(state, out var shown) ? shown : null);

    private void HideAll() => ShowOnly(null);

    private void ShowOnly(SceneObject? shown)
    {
        _shown = shown;
        foreach (var (_, parent) in _stateParents)
        {
            parent.OrNull()?.IsActive = parent == shown;
        }
    }
}
