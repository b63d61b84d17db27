using Engine.Scenes;
using Legacy.Online.Signals;

namespace Legacy.Online.Server;

/// <summary>A part of the dedicated server that brings its own signals and commands.</summary>
public interface iIocPackage
{
    void MapBindings(CommandBinder inCommands, InjectionBinder inInjections, MediationBinder inMediations);

    /// <summary>After all packages have bound theirs.</summary>
    void PostBindings(CommandBinder inCommands, InjectionBinder inInjections, MediationBinder inMediations);

    void Launch(InjectionBinder inInjections);
}

/// <inheritdoc/>
public abstract class IocPackage : Component, iIocPackage
{
    public virtual void MapBindings(
        CommandBinder inCommands,
        InjectionBinder inInjections,
        MediationBinder inMediations
    ) { }

    public virtual void PostBindings(
        CommandBinder inCommands,
        InjectionBinder inInjections,
        MediationBinder inMediations
    ) { }

    public virtual void Launch(InjectionBinder inInjections) { }
}

/// <summary>Has nothing of its own to bind yet.</summary>
public sealed class PlayFabContextManager : IocPackage;
