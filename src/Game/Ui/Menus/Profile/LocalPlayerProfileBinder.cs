using Engine.Injection;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Binds what is below it to the player's own profile.</summary>
public sealed class LocalPlayerProfileBinder : GetComponentsReactiveBinder<PlayerProfileModel>
{
    [Inject]
    private GlobalModel _globalModel = null!;

    protected override IReadOnlyReactiveProperty<PlayerProfileModel?> GetModel() =>
        _globalModel.LocalPlayerProfileModel;
}
