using System.Net;

namespace Nimbara.Engine;

/// <summary>What the engine needs from its host.</summary>
internal sealed class HostServices
{
    public required string DataFolder { get; init; }
    public required Random Random { get; init; }
    public required TimeProvider Calendar { get; init; }
    public required LogOutput Output { get; init; }
    public required Screen Screen { get; init; }

    /// <summary>Whether each frame waits for work on other threads, see <see cref="Workers"/>.</summary>
    public bool KeepsStep { get; init; }

    public HttpMessageHandler Network { get; init; } = new SocketsHttpHandler { AutomaticDecompression = DecompressionMethods.All };
    public Action<Uri> OpenAddress { get; init; } = SystemBrowser.Open;

    /// <summary>Null for silence.</summary>
    public Speaker? Speaker { get; init; }
}
