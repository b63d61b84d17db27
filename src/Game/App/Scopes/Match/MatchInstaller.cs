/*
 * Composes the services of a match in two phases. Install calls one partial step per area, in a
 * fixed order, and registers the pool root and PubSub itself. OnBuild runs later, when the
 * container exists, and starts the HUD and the post-processing. The register steps get the builder
 * and the scope's transform, the parent for templates, and take their assets from serialized
 * fields of this class. No field is written in either phase, so OnBuild reaches what Install
 * registered through the resolver.
 */
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The services of one match. Each step has a file of its own, with the assets that it needs.</summary>
public sealed partial class MatchInstaller : ScopeInstaller
{
    public override void Install(ScopeBuilder builder, Transform scopeTransform)
    {
        RegisterMatchSystems(builder, scopeTransform);
        RegisterRewards(builder, scopeTransform);
        RegisterBlueprints(builder, scopeTransform);
        RegisterAssetManagement(builder, scopeTransform);
        RegisterCharacters(builder, scopeTransform);
        RegisterFirearms(builder, scopeTransform);
        RegisterEquipment(builder, scopeTransform);
        // The lifetime is stated so that a match has a pool root of its own, apart from the one in
        // the menus' scope.
        builder.Register<ObjectPoolRoot>(Lifetime.PerScope);
        RegisterModels(builder, scopeTransform);
        RegisterHud(builder, scopeTransform);
        RegisterAi(builder, scopeTransform);
        // Registers the SoundManager that the surface effects of the next step need, so this step
        // cannot be dropped without them.
        RegisterSounds(builder, scopeTransform);
        RegisterEffects(builder, scopeTransform);
        RegisterAimAssist(builder, scopeTransform);
        RegisterNetworking(builder, scopeTransform);
        RegisterPenetration(builder, scopeTransform);
        RegisterBuffs(builder, scopeTransform);
        RegisterAnimationOverrides(builder, scopeTransform);
        RegisterPostProcessing(builder, scopeTransform);
        RegisterTutorial(builder, scopeTransform);
        RegisterDamageLookup(builder, scopeTransform);
        builder.Register<PubSub>();
    }

    /// <summary>
    /// Called from the build callback of the scope, as resolving is not possible during Install.
    /// What is started here must have been registered there.
    /// </summary>
    public override void OnBuild(Scope resolver, Transform scopeTransform)
    {
        StartHud(resolver);
        StartPostProcessing(resolver);
    }

    /// <summary>
    /// A partial void step that has no body vanishes together with its call, so a declaration alone
    /// registers nothing and raises no error.
    /// </summary>
    partial void RegisterMatchSystems(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterRewards(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterBlueprints(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterAssetManagement(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterCharacters(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterFirearms(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterEquipment(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterModels(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterHud(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterAi(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterSounds(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterEffects(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterAimAssist(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterNetworking(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterPenetration(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterBuffs(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterAnimationOverrides(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterPostProcessing(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterTutorial(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterDamageLookup(ScopeBuilder builder, Transform scopeTransform);

    partial void StartHud(Scope resolver);

    partial void StartPostProcessing(Scope resolver);
}
