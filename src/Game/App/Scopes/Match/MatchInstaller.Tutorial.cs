/*
 * Registers the interstitial queue of the match, which needs neither a template nor the transform.
 */
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class MatchInstaller
{
    partial void RegisterTutorial(ScopeBuilder builder, Transform scopeTransform) =>
        builder.Register<InterstitialQueue>();
}
