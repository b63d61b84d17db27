namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Where a character was up to a second ago, which tells whether it gets on.</summary>
internal record struct Milestone(Vector3 Place, double Time)
{
    private const float LeastWayInSecond = 0.2f;

    /// <summary>Null until a second is over, and then whether the character has hardly moved in it. The next one begins.</summary>
    public bool? JudgeStuck(Vector3 place, double time)
    {
        if (time < Time + 1)
        {
            return null;
        }

        var isStuck = Vector3.Distance(place, Place) < LeastWayInSecond;
        this = new(place, time);
        return isStuck;
    }
}
