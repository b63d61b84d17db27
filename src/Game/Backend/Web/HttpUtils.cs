using System.Text;
using System.Web;

namespace RadazUvodarIderezi.Scripts.Core;

public static class HttpUtils
{
    /// <summary>The pairs of a query in their order, repeated names included. A part without "=" has no name.</summary>
    public static List<(string? Name, string Value)> ParseQueryString(string query, Encoding encoding)
    {
        return query.Length == 0 ? [] : [.. query[(query[0] == '?' ? 1 : 0)..].Split('&').Select(Parse)];

        (string?, string) Parse(string part) =>
            part.Split('=', 2) is [var name, var value]
                ? (HttpUtility.UrlDecode(name, encoding), HttpUtility.UrlDecode(value, encoding))
                : (null, HttpUtility.UrlDecode(part, encoding));
    }
}
