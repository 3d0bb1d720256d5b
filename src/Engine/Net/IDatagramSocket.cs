using System.Diagnostics.CodeAnalysis;
using System.Net;

namespace Vantaro.Engine;

/// <summary>Binds a socket to a port on all of the device's addresses; none when the port is taken.</summary>
public delegate IDatagramSocket? BindDatagramSocket(int port);

/// <summary>An IPv4 datagram socket that never waits. What comes from this very machine has the loopback address as its source.</summary>
public interface IDatagramSocket : IDisposable
{
    /// <exception cref="System.Net.Sockets.SocketException">There is no way to that address.</exception>
    void Send(byte[] datagram, IPEndPoint destination);

    bool TryReceive([NotNullWhen(true)] out byte[]? datagram, [NotNullWhen(true)] out IPEndPoint? source);
}
