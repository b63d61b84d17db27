using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>One count of a badge, hidden while it is 0.</summary>
public sealed class PipPresenter : ComponentPresenter<int>
{
    [Serialized]
    internal Text? _text;

    [Serialized]
    internal SceneObject _activationParent = null!;

    public override IEnumerable<IDisposable> BindInternal(int model)
    {
        _activationParent.IsActive = model > 0;
        _text.OrNull()?.Value = $"{model}";
        return [];
    }
}
