using System.Text;

namespace Nimbara.Engine;

/// <summary>The result of a request. <see cref="Body"/> is empty unless it succeeded.</summary>
public sealed record WebAnswer(WebOutcome Outcome, int Status, byte[] Body, string Error)
{
    public string Text => Encoding.UTF8.GetString(Body);
}
