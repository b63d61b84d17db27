/*
 * Serves as a base for brains that keep their memory and take their identity from it.
 */
namespace Legacy.Brains;

/// <inheritdoc cref="IBrain"/>
public abstract class BrainBase<T_Memory>(T_Memory inMemory) : IBrain
    where T_Memory : Memory
{
    public virtual bool IsActive { get; private set; }
    public virtual bool IsValid { get; private set; }
    public abstract bool IsAlive { get; }
    public T_Memory Memory => inMemory;

    public virtual AI_ID GetID() => inMemory.AI_ID;

    /// <summary>
    /// Sets only the brain's own flag; BrainManager ticks by the one in its holder.
    /// </summary>
    public void SetIsActive(bool inIsActive) => IsActive = inIsActive;

    public void SetIsValid(bool inIsValid) => IsValid = inIsValid;
}
