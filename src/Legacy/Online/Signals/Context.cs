/*
 * Fixes the order in which a program is wired together. The constructor creates the binders
 * through addCoreComponents; Start then calls mapBindings, postBindings and, if automatic, Launch.
 * Otherwise the owner has to call Launch after Start.
 */
using Engine.Scenes;

namespace Legacy.Online.Signals;

/// <summary>The signals and commands of one program: bound, bound after all others, and then set going.</summary>
public abstract class Context
{
    protected Context(Component inView, bool inAutoMapping)
    {
        (ContextView, IsStartedAutomatically) = (inView, inAutoMapping);
        // Runs overrides before the derived constructor's body, so they can rely on ContextView
        // but not on what that body sets.
        addCoreComponents();
    }

    public Component ContextView { get; }

    public InjectionBinder InjectionBinder { get; private set; } = null!;

    /// <summary>
    /// Stays null unless a derived addCoreComponents sets it.
    /// </summary>
    public CommandBinder CommandBinder { get; protected set; } = null!;

    public MediationBinder MediationBinder { get; private set; } = null!;

    private bool IsStartedAutomatically { get; }

    public void Start()
    {
        mapBindings();
        postBindings();
        if (IsStartedAutomatically)
        {
            Launch();
        }
    }

    public abstract void Launch();

    protected virtual void addCoreComponents()
    {
        InjectionBinder = new();
        // Shared by the whole application, since views look up this same binder when they awake;
        // InjectionBinder belongs to one context.
        MediationBinder = ContextView.Application.Facility<MediationBinder>();
    }

    protected abstract void mapBindings();

    protected abstract void postBindings();
}
