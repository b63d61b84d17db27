using System.Reactive.Disposables;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>A row of pooled buttons, one for each value of an enumeration that counts from 0.</summary>
public sealed class ChoiceButtons : Component
{
    [Serialized]
    internal SmartButton _buttonTemplate = null!;

    [Inject]
    private ObjectPoolRoot _objectPoolRoot = null!;

    private readonly List<SmartButton> _buttons = [];

    /// <summary>Each button is labelled by the key that is its value's name. Disposing what is yielded takes them away.</summary>
    public IEnumerable<IDisposable> Offer(Enum anyValue, Action<int> choose)
    {
        var pool = _objectPoolRoot.GetPool(_buttonTemplate, inject: true);
        yield return Disposable.Create(_buttons.Clear);
        foreach (var (index, name) in Enum.GetNames(anyValue.GetType()).Index())
        {
            var releaser = pool.Acquire();
            yield return releaser;

            var button = releaser.Instance;
            button.Transform.SetParentWithLocalIdentity(Transform);
            button.SetText(name);
            _buttons.Add(button);
            yield return button.OnClickAsObservable().Subscribe(_ => choose(index));
        }
    }

    public void Highlight(int chosen)
    {
        foreach (var (index, button) in _buttons.Index())
        {
            button.SceneObject.Require<ControlLook>().IsOn = index == chosen;
        }
    }
}
