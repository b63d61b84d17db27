/*
 * Builds a DataNode tree in one pass over the text. Read tells strings from structure by the
 * quotes and gathers characters in _token; a colon turns the token into a name, while a comma or a
 * closing bracket turns it into a value of _current. Open and Close move _current inwards and
 * outwards along the stack _open. Position and partial results live in fields, so an instance
 * serves for a single call of Read.
 */
using System.Globalization;
using System.Text;
using Engine;

namespace Legacy.Data;

/// <summary>Goes through a text character by character and keeps every value as it is written, quoted or not.</summary>
internal sealed class DataNodeJsonReader(string json)
{
    /// <summary>No tree of ours comes near it, and whoever walks a tree may do so by recursion.</summary>
    private const int MaximumDepth = 256;

    /// <summary>
    /// The innermost bracket is on top and equals _current; once the last one closes, _current
    /// stays on the outermost node for Read to return.
    /// </summary>
    private readonly Stack<DataNode> _open = [];
    private readonly StringBuilder _token = new();
    private DataNode? _current;
    private string _name = "";
    private int _position;

    public DataNode? Read()
    {
        var isInString = false;
        for (; _position < json.Length; _position++)
        {
            var character = json[_position];
            if (character == '"')
            {
                // A quote only switches the mode and ends no token, so spaces count inside quotes
                // and vanish outside: "a b" in quotes stays whole, bare a b becomes ab.
                isInString = !isInString;
            }
            else if (isInString)
            {
                _token.Append(character == '\\' ? ReadEscape() : character);
            }
            else
            {
                ReadStructure(character);
            }
        }

        if (isInString)
        {
            throw new FormatException("JSON Parse: too many quotation marks.");
        }

        if (_current is null)
        {
            Application.Current.Log.Error($"No context in json:'{json}'");
            return null;
        }

        // ToJson wraps a tree in braces of its own, so a single child is the tree itself. An outer
        // object whose only value is empty counts as 0 too, since that value leaves no node.
        return _current.Count switch
        {
            0 => throw new FormatException("JSON Parse: the outer brackets are empty."),
            1 => _current.Nodes[0],
            _ => _current,
        };
    }

    private void ReadStructure(char character)
    {
        switch (character)
        {
            case ' ' or '\t' or '\n' or '\r':
                break;
            case ':':
                _name = _token.ToString();
                _token.Clear();
                break;
            case ',':
                FinishValue(_name);
                break;
            case '{' or '[':
                Open(isList: character == '[');
                break;
            case '}' or ']':
                Close();
                break;
            case '\\':
                // Skips the character after the backslash as well.
                _position++;
                break;
            default:
                _token.Append(character);
                break;
        }
    }

    private char ReadEscape()
    {
        // Moves onto the character after the backslash; the loop in Read then steps past it.
        if (++_position == json.Length)
        {
            throw new FormatException("JSON Parse: the text ends within an escape.");
        }

        switch (json[_position])
        {
            case 'b':
                return '\b';
            case 'f':
                return '\f';
            case 'n':
                return '\n';
            case 'r':
                return '\r';
            case 't':
                return '\t';
            case 'u':
                var digits = json.AsSpan(_position + 1, Math.Min(4, json.Length - _position - 1));
                if (digits.Length < 4 || !ushort.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out var code))
                {
                    throw new FormatException($"JSON Parse: '\\u{digits}' is no character.");
                }

                _position += 4;
                return (char)code;
            case var other:
                return other;
        }
    }

    private void Open(bool isList)
    {
        // Tested before the push: 256 brackets may be open, the 257th throws.
        if (_open.Count == MaximumDepth)
        {
            throw new FormatException($"JSON Parse: more than {MaximumDepth} brackets are open.");
        }

        var node = new DataNode(null, isList);
        if (_current is not null)
        {
            node.Name = _name.Trim();
            _current.AddNode(node);
        }

        _open.Push(_current = node);
        _name = "";
        _token.Clear();
    }

    private void Close()
    {
        if (!_open.TryPop(out _))
        {
            throw new FormatException("JSON Parse: Too many closing brackets");
        }

        // The last value has no comma after it, so it is added here, before _current moves
        // outwards and would receive it in the wrong node.
        FinishValue(_name.Trim());
        _current = _open.TryPeek(out var outer) ? outer : _current;
    }

    /// <summary>An empty value is no value: it leaves no node.</summary>
    private void FinishValue(string name)
    {
        // The token is also empty at a comma after a closed bracket, so a nested node is not
        // followed by a stray value.
        if (_token.Length > 0)
        {
            var node = _current ?? throw new FormatException("JSON Parse: Closing brackets without context!");
            node.AddString(name, _token.ToString());
        }

        _name = "";
        _token.Clear();
    }
}
