/*
 * Registers the post-processing manager from a serialized template under the scope's transform,
 * and resolves it when the scope is built.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class MatchInstaller
{
    [Serialized]
    internal PostProcessingManager _postProcessingManagerTemplate = null!;

    partial void RegisterPostProcessing(ScopeBuilder builder, Transform scopeTransform) =>
        builder.RegisterSmartInjectedTemplate(_postProcessingManagerTemplate, scopeTransform);

    /// <summary>
    /// The call is made for its effect, so the result is dropped.
    /// </summary>
    partial void StartPostProcessing(Scope resolver) => resolver.Resolve<PostProcessingManager>();
}
