/*
 * Checks the animation clips by sampling their poses and measuring distances, speeds and angles,
 * and checks the standing motion and the pose reader as well. Rig.Solve turns a pose into one
 * matrix per joint, and these carry points given in the rest pose to where they are in the moving
 * body. The clip tests walk through the whole length in steps of 0.01 seconds, so a new clip is
 * covered as soon as it is among game.Motions.Clips. Failure messages name the clip and mostly the
 * time.
 */
using System.Text.Json;

namespace Vantaro.Tests;

public sealed class MotionClipTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_contact_pose_has_the_ball_on_the_middle_of_the_rubber()
        => Assert.All(game.Motions.Clips.Values.OfType<Stroke>(), stroke =>
        {
            // The ball's centre belongs BallDistance in front of the blade, along the direction
            // the rubber faces; 0.005 is the error allowed.
            Assert.InRange(Vector3.Distance(stroke.Ball, stroke.Blade + stroke.Facing * RacketGrip.BallDistance), 0, 0.005f);
            Assert.True(stroke.Facing.Z > 0.3f, $"{stroke.Name} does not face the net.");
        });

    [Fact]
    public void Every_state_has_a_record_and_a_clip_that_agree()
        => Assert.All(Enum.GetNames<KineticAnimationsStateEnum>(), name =>
        {
            var record = game.Config.Get<KineticAnimationInfoDB>().GetAnimation(name);
            var clip = game.Motions.Clips[name];
            // A missing record gives null here and fails as well. Clips that are not strokes are
            // done after this line, since they have no moment of contact to compare.
            Assert.Equal(clip.Length, record?.ClipLength);
            if (clip is not Stroke stroke)
                return;
            var hit = Assert.IsType<HitAnimationInfo>(record);
            // Time and place of contact must match exactly, so a stroke that is changed without
            // its record fails at once. The facing is allowed a small difference.
            Assert.Equal((stroke.Contact, stroke.Ball), (hit.HitTime, hit.HitPosition));
            Assert.InRange(Vector3.Distance(stroke.Facing, hit.RacketFacingAtHit), 0, 0.02f);
        });

    [Fact]
    public void No_clip_whirls_the_racket_or_swings_it_through_the_head()
        => Assert.All(game.Motions.Clips.Values, clip =>
        {
            const float step = 0.01f;
            var bones = new Matrix4x4[Skeleton.JointCount];
            for (var time = 0f; time < clip.Length; time += step)
            {
                Rig.Solve(clip.At(time), bones);
                var blade = Vector3.Transform(RacketGrip.Blade, bones[(int)Joint.HandR]);
                // The joint sits at the base of the head, so the point tested lies 0.13 above it,
                // moved along with the head's matrix.
                var head = Vector3.Transform(Skeleton.Rest(Joint.Head) + 0.13f * Vector3.UnitY, bones[(int)Joint.Head]);
                Assert.True(Vector3.Distance(blade, head) > 0.22f, $"{clip.Name} hits the head at {time}.");
                // A limit of 14 per second allows 0.14 between two samples. The second sample can
                // lie up to one step past the end, so At has to accept such times.
                Assert.True(
                    Vector3.Distance(blade, RacketGrip.Of(clip.At(time + step)).Blade) / step < 14, $"{clip.Name} whirls at {time}.");
            }
        });

    [Fact]
    public void No_clip_flips_a_hand_or_a_forearm_or_puts_the_racket_into_the_free_hand()
        => Assert.All(game.Motions.Clips.Values, clip =>
        {
            const float step = 0.01f;
            var (bones, later) = (new Matrix4x4[Skeleton.JointCount], new Matrix4x4[Skeleton.JointCount]);
            for (var time = 0f; time < clip.Length; time += step)
            {
                Rig.Solve(clip.At(time), bones);
                Rig.Solve(clip.At(time + step), later);
                foreach (var joint in new[] { Joint.ForeL, Joint.HandL, Joint.ForeR, Joint.HandR })
                {
                    // Dividing one rotation by the other leaves the turn between the two samples.
                    var turn = Quaternion.CreateFromRotationMatrix(bones[(int)joint])
                        / Quaternion.CreateFromRotationMatrix(later[(int)joint]);
                    // A quaternion and its negative describe the same rotation, so the sign of W
                    // is dropped. Rounding can push it above 1, where Acos would give NaN, hence
                    // the Min. The limit of 35 means 0.35 radians, about 20°, per step.
                    var radiansPerSecond = 2 * MathF.Acos(MathF.Min(1, MathF.Abs(turn.W))) / step;
                    Assert.True(radiansPerSecond < 35, $"{clip.Name} flips {joint} at {time}.");
                }
                var blade = Vector3.Transform(RacketGrip.Blade, bones[(int)Joint.HandR]);
                var room = Vector3.Distance(blade, Skeleton.PlaceOf(Joint.HandL, bones));
                Assert.True(room > RacketGrip.BladeRadius + 0.03f, $"{clip.Name} hits the free hand at {time}.");
            }
        });

    [Fact]
    public void Nobody_who_stands_moves_a_foot_or_jumps_between_gestures()
    {
        var motion = new StandingMotion(game.Motions);
        // Taken once before any gesture, so the foot is held against its first place and slow
        // drift cannot add up unnoticed. The hand is compared with the previous frame instead,
        // because it may travel but not jump.
        var toe = Skeleton.PlaceOf(Joint.ToeL, motion.Bones);
        foreach (var gesture in Enum.GetValues<Gesture>())
        {
            motion.Act(gesture);
            for (var frame = 0; frame < 200; frame++)
            {
                var hand = Skeleton.PlaceOf(Joint.HandR, motion.Bones);
                motion.Update(ScratchGame.FrameSeconds);
                Assert.InRange(Vector3.Distance(toe, Skeleton.PlaceOf(Joint.ToeL, motion.Bones)), 0, 0.01f);
                Assert.InRange(Vector3.Distance(hand, Skeleton.PlaceOf(Joint.HandR, motion.Bones)), 0, 0.07f);
            }
        }
    }

    [Fact]
    public void A_passing_gesture_leads_to_the_one_that_was_asked_for_meanwhile()
    {
        var motion = new StandingMotion(game.Motions);
        motion.ActOnce(Gesture.Wave);
        motion.Act(Gesture.Sad);

        // After 0.8 seconds the wave still smiles although sadness was already asked for; after
        // 1.6 the sad face has taken over. Act must neither cut the passing gesture short nor be
        // forgotten.
        motion.Update(0.8f);
        Assert.True(motion.Face.Smile > 0.5f);

        motion.Update(0.8f);
        Assert.True(motion.Face.Smile < -0.5f);
    }

    /// <summary>
    /// An unknown property, a vector with two numbers instead of three and an unknown pose name.
    /// The message has to quote the faulty piece, and the error must come while the track is read.
    /// </summary>
    [Theory]
    [InlineData("""[{ "at": 0, "hip": [0, 1, 0] }]""", "hip")]
    [InlineData("""[{ "at": 0, "hips": [0, 1] }]""", "[0, 1]")]
    [InlineData("""[{ "at": 0, "from": "Nowhere" }]""", "Nowhere")]
    public void A_mistake_in_a_pose_names_itself(string keys, string mistake)
    {
        var error = Assert.Throws<JsonException>(() => new PoseReader().ReadTrack(JsonElement.Parse(keys).EnumerateArray()));
        Assert.Contains(mistake, error.Message);
    }
}
