namespace RadazUvodarIderezi.Shared.Progression;

public enum Difficulty
{
    Easy,
    Normal,
    Hard,
    VeryHard,
    Vexholm,
    Grimvale,
    Ashmark,
    Dreadfall,
    Tutorial,
}
