using System.Text;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Collects lines, and after every so many writes all of them to a file.</summary>
public struct FileDebugger(int dumpAfterLines, string filePath)
{
    private readonly StringBuilder _stringBuilder = new();
    private int _numLines;

    public void AppendLine(string line)
    {
        _stringBuilder.AppendLine(line);
        if (++_numLines >= dumpAfterLines)
        {
            File.WriteAllText(filePath, _stringBuilder.ToString());
            _numLines = 0;
        }
    }
}
