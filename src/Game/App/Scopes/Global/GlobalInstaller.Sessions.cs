using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class GlobalInstaller
{
    [Serialized]
    internal AIRandomLoadoutPresetsAsset _aiRandomLoadoutPresetsAsset = null!;

    partial void RegisterNetwork(ScopeBuilder builder, Transform scopeTransform)
    {
        builder.Register<SessionArgsFactory>();
        builder.Register<ConnectionTester>();
        builder.RegisterBuildCallback(ConnectionTestOption.StartIfAsked);
    }

    partial void RegisterAi(ScopeBuilder builder, Transform scopeTransform)
    {
        builder.Register<AILoadoutPresets>().AsSelfAndInterfaces();
        builder.RegisterDataAsset(_aiRandomLoadoutPresetsAsset);
        builder.Register<MatchContent>();
    }
}
