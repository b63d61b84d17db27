namespace RadazUvodarIderezi.Shared.SideJobs;

public enum SideJobCategory
{
    Kills,
    Loot,
    Crew,
    Match,
    Weapon,
    Character,
    Throwable,
}
