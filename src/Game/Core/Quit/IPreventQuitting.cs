namespace RadazUvodarIderezi.Scripts.App;

public interface IPreventQuitting
{
    /// <summary>True while quitting would lose its work. Any thread may ask.</summary>
    bool PreventingQuit { get; }
}
