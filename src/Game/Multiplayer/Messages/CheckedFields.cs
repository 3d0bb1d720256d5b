namespace Vantaro;

/// <summary>Reads fields that go into divisions, positions and tables. What no match could produce drops its frame.</summary>
internal static class CheckedFields
{
    private const float HallSize = 30;
    private const float FastestBall = 100;
    private const float LargestValue = 1000;
    private const int LargestCount = 1_000_000;
    private const int LongestPing = 1000;

    extension(QVNetwork network)
    {
        public Vector3 GetPlace() => Within(network.GetVector3(), HallSize, "a place lies far outside the hall");
        public Vector3 GetVelocity() => Within(network.GetVector3(), FastestBall, "the ball is too fast");

        /// <summary>A spin, a normal or a gesture.</summary>
        public Vector3 GetDirection() => Within(network.GetVector3(), LargestValue, "a vector is too long");

        /// <summary>Seconds, points or a factor of a shot.</summary>
        public float GetValue() => network.GetFloatIn(-LargestValue, LargestValue);

        public float GetScale() => network.GetFloatIn(float.Epsilon, LargestValue);
        public int GetPing() => Math.Clamp(network.GetInt(), 0, LongestPing);
        public int GetCount() => network.GetIntIn(0, LargestCount);
        public int GetTagOrNobody() => network.GetIntIn(-1, 1);
        public HitParamsDB.HitType GetHitType() => (HitParamsDB.HitType)network.GetIntIn(0, (int)HitParamsDB.HitType.Serve);

        /// <summary>On one line and cut to a length. A label must still be told not to obey its marks.</summary>
        public string GetPlainText(int maxLength) => string.Concat(TypedText.Characters(network.GetString()).Take(maxLength));

        public float GetFloatIn(float least, float most)
        {
            var value = network.GetFloat();
            BadFrameException.ThrowUnless(value >= least && value <= most, "a number is out of range");
            return value;
        }

        public int GetIntIn(int least, int most)
        {
            var value = network.GetInt();
            BadFrameException.ThrowUnless(value >= least && value <= most, "a number is out of range");
            return value;
        }
    }

    private static Vector3 Within(Vector3 vector, float length, string fault)
    {
        BadFrameException.ThrowUnless(vector.Length() <= length, fault);
        return vector;
    }
}
