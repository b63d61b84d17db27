namespace Engine.Physics;

/// <summary>Whether a query meets trigger volumes too.</summary>
public enum Triggers
{
    Ignore,
    Include,
}
