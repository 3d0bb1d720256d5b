/*
 * Wraps an IPv4 UDP socket that doesn't wait: Bind opens it, Send passes a datagram on, and
 * TryReceive fetches at most one per call. Incoming bytes land in one shared buffer before they
 * are copied out, so two threads must not receive at once.
 */
using System.Diagnostics.CodeAnalysis;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Vantaro.Desktop;

public sealed class DatagramSocket : IDatagramSocket
{
    private readonly Socket socket;
    private readonly byte[] buffer = new byte[ushort.MaxValue];
    /// <summary>
    /// Gathered once per socket; an address that the machine gains later is not recognised as its
    /// own.
    /// </summary>
    private readonly HashSet<IPAddress> ownAddresses =
    [
        .. NetworkInterface.GetAllNetworkInterfaces()
            .SelectMany(card => card.GetIPProperties().UnicastAddresses)
            .Select(own => own.Address),
    ];

    private DatagramSocket(Socket socket) => this.socket = socket;

    /// <summary>
    /// Gives null when the port can't be had, for example because another socket holds it.
    /// </summary>
    public static DatagramSocket? Bind(int port)
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp)
        {
            EnableBroadcast = true,
            ExclusiveAddressUse = true,
            Blocking = false,
        };
        try
        {
            socket.Bind(new IPEndPoint(IPAddress.Any, port));
            return new(socket);
        }
        catch (SocketException)
        {
            socket.Dispose();
            return null;
        }
    }

    public void Send(byte[] datagram, IPEndPoint destination) => socket.SendTo(datagram, destination);

    public bool TryReceive([NotNullWhen(true)] out byte[]? datagram, [NotNullWhen(true)] out IPEndPoint? source)
    {
        // Polling with zero time returns at once. A connection reset goes round again to the next
        // waiting datagram; another socket error ends the call with false.
        while (socket.Poll(TimeSpan.Zero, SelectMode.SelectRead))
        {
            try
            {
                EndPoint from = new IPEndPoint(IPAddress.Any, 0);
                // The range copies just the bytes received, so the caller's array survives the
                // next use of the buffer.
                datagram = buffer[..socket.ReceiveFrom(buffer, ref from)];
                source = (IPEndPoint)from;
                source.Address = ownAddresses.Contains(source.Address) ? IPAddress.Loopback : source.Address;
                return true;
            }
            catch (SocketException failure)
            {
                // Windows tells here that an earlier datagram found nobody listening, as most of a search's do.
                if (failure.SocketErrorCode != SocketError.ConnectionReset)
                    break;
            }
        }
        (datagram, source) = (null, null);
        return false;
    }

    public void Dispose() => socket.Dispose();
}
