using System.Diagnostics;

namespace RadazUvodarIderezi.Scripts.Core;

public static class ExceptionExtensions
{
    /// <summary>The message, and the place where it was thrown.</summary>
    public static string ToDiagnosticString(this Exception exception) =>
        $"{exception.Message}\n\n{new StackTrace(exception, fNeedFileInfo: true).ToString().Split('\r', '\n')[0]}";
}
