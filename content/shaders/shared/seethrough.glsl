// The spot in which a body turns see-through, so that it never hides the ball. In pixels from the top left; a radius of 0 is no spot.
uniform float _x;
uniform float _y;
uniform float _radius;
uniform float _screenWidth;
uniform float _screenHeight;
uniform float _distance;    // of the ball from the eye, in metres

float opacity()
{
    vec2 share = gl_FragCoord.xy * vec2(pixelWidth, pixelHeight);
    vec2 fromBall = vec2(share.x * _screenWidth - _x, (1.0 - share.y) * _screenHeight - _y);
    float inSpot = (1.0 - smoothstep(2.0, 6.0, length(fromBall) / max(_radius, 1e-3))) * step(1e-3, _radius);
    // What is beside or behind the ball hides nothing, such as the hand of a forehand.
    float inFront = smoothstep(0.0, 0.2, _distance - distance(eye, world));
    return 1.0 - 0.85 * inSpot * inFront;
}
