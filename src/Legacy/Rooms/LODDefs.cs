namespace Legacy.Rooms;

/// <summary>How much of a level is built and shown.</summary>
public static class LODDefs
{
    public enum LOD
    {
        /// <summary>Marks what is used at every level.</summary>
        Always = 0,
        Low = 1,
        Medium = 2,
        High = 3,
        Ultra = 4,
    }

    public enum Category
    {
        Global = 1,
        Animation = 2,
    }
}
