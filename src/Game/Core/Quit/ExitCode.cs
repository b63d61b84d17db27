namespace RadazUvodarIderezi.Scripts.App;

public enum ExitCode
{
    Success = 0,
    CaughtException = 1,
    LaunchTimeout = 2,
    MatchEndTimeout = 3,
    ShutdownRequested = 4,
    DebugQuit = 5,
    TermsNotAccepted = 6,
    ManualQuit = 7,
}
