namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>A component of an ability's object. The states are told on the authority only.</summary>
public interface IAbility
{
    /// <summary>Set on every peer before anything else is asked.</summary>
    AbilityCaster AbilityCaster { get; set; }

    /// <summary>False while nothing would come of a cast.</summary>
    bool CanBeCast => true;

    void EnterState(AbilityState abilityState) { }

    void ExitState(AbilityState abilityState) { }

    /// <summary>True while the ability still works, which keeps it from being cast again.</summary>
    /// <param name="progress">From 0 to 1.</param>
    bool TryGetProgress(out float progress)
    {
        progress = 1;
        return false;
    }
}

/// <summary>A component whose numbers depend on the level of the ability that its object comes from.</summary>
public interface IApplyLevelModifiers
{
    /// <summary>On the authority, before the object's first tick. Whoever needs the level elsewhere has it networked.</summary>
    void ApplyLevelModifiers(int level);
}

/// <summary>Told on the authority of each use of a character's ability or throwable, for the objectives that count them.</summary>
public interface IAbilityCastInvoker
{
    void InvokeCast();
}

/// <summary>Tells where a thing that has left the hand flies to.</summary>
public interface ICanBeFollowed
{
    bool TryGetFollowTransform([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out Engine.Scenes.Transform? target);
}
