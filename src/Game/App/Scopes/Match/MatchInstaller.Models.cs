/*
 * Registers the simulation model as a service of the match, with no template or transform.
 */
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class MatchInstaller
{
    partial void RegisterModels(ScopeBuilder builder, Transform scopeTransform) => builder.Register<SimulationModel>();
}
