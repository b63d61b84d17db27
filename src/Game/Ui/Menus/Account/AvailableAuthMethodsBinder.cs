using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Authentication;

/// <summary>Fills the lists below it with the methods that can be linked on this platform.</summary>
public sealed class AvailableAuthMethodsBinder : GetComponentsBinder<IReadOnlyReactiveCollection<AuthMethod>>
{
    /// <summary>What is hidden while there is no method to offer, such as the list's heading.</summary>
    [Serialized]
    internal SceneObject? _onlyWithMethods;

    [Inject]
    private AuthenticatorFactory _authenticatorFactory = null!;

    public override void PostInject()
    {
        base.PostInject();
        _onlyWithMethods?.IsActive = GetModel().Count > 0;
    }

    protected override IReadOnlyReactiveCollection<AuthMethod> GetModel() =>
        new ReactiveCollection<AuthMethod>(_authenticatorFactory.GetAvailableAuthMethods());
}
