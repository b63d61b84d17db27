using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Authentication;

/// <summary>Shows the one of its groups that stands for a sign-in method.</summary>
public sealed class AuthMethodPresenter : ComponentPresenter<AuthMethod>
{
    [Serialized]
    internal Dictionary<AuthMethod, SceneObject> _parentLookup = [];

    [Serialized]
    internal SmartButton? _smartButton;

    [Inject]
    private ILogger _logger = null!;

    public SmartButton? Button => _smartButton;

    public override IEnumerable<IDisposable> BindInternal(AuthMethod model)
    {
        foreach (var (method, group) in _parentLookup)
        {
            group.IsActive = method == model;
        }

        if (!_parentLookup.ContainsKey(model))
        {
            _logger.LogError("No parent found for AuthMethod: {0}", model);
        }

        return [];
    }
}
