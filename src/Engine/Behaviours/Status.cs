namespace Engine.Behaviours;

public enum Status
{
    Failure = 0,
    Success = 1,
    Running = 2,

    /// <summary>Not run since it was last reset.</summary>
    Resting = 3,

    /// <summary>Had nothing to do; its parent goes on as if it were not there.</summary>
    Optional = 5,
}
