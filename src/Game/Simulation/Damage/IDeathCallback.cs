namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Told on the authority when its character dies.</summary>
public interface IDeathCallback
{
    void OnDeath();
}
